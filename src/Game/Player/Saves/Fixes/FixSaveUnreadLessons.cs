using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Forgets two lessons that could end in the moment they began. Whoever has found by themselves what they show gets neither.</summary>
public sealed class FixSaveUnreadLessons : IFixSaveState
{
    public SaveState Fix(SaveState saveState)
    {
        var lessons = saveState.CutScenes.ShowedCutscenesNames;
        lessons.Remove("people-lesson");
        if (saveState.SettlementSave is { Level: 0, CurrentSettlementLevelBuildings.Count: 0 })
            lessons.Remove("way-lesson");
        return saveState;
    }
}
