using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Judges anew how hard the levels should be, because they are judged in another way now.</summary>
public sealed class FixSaveMatch3SegmentationIt2 : IFixSaveState
{
    private const string FixedVersion = "5.00.0";

    public SaveState Fix(SaveState saveState)
    {
        if (string.CompareOrdinal(saveState.CurrentGameVersion, FixedVersion) > 0)
            return saveState;
        saveState.Match3SegmentationSave.CurrentSegment = "";
        saveState.Match3SegmentationSave.Data.Clear();
        return saveState;
    }
}
