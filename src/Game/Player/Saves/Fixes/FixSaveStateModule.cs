using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Applies the fixes that the document has not been through, once a start.</summary>
public sealed class FixSaveStateModule(ISaveStateProvider saveStateProvider, IReadOnlyList<IFixSaveState> fixes)
{
    public void Initialize()
    {
        var save = saveStateProvider.GetSave();
        var isOutdated = save.SaveVersion < fixes.Count;
        if (isOutdated)
        {
            if (IsNewPlayer(save))
                PatchNewUserSave(save);
            else
                save = ApplyFixes(save);
            save.SaveVersion = fixes.Count;
        }
        var isFirstStart = save.GameProgress.IsFirstGameStart;
        save.GameProgress.IsFirstGameStart = false;
        if (isOutdated || isFirstStart)
            saveStateProvider.Save(save);
    }

    private static bool IsNewPlayer(SaveState save) => save.GameProgress is { IsFirstGameStart: true, CurrentGameStage: < 1 };

    private static void PatchNewUserSave(SaveState save) => save.DailyAdChestSave.WasTutorialShown = true;

    private SaveState ApplyFixes(SaveState save)
    {
        var original = save.Clone();
        try
        {
            return fixes.Skip(save.SaveVersion).Aggregate(save, (current, fix) => fix.Fix(current));
        }
        catch
        {
            // A document that is half through would be fixed twice at the next start.
            saveStateProvider.MakeCurrent(original);
            throw;
        }
    }
}
