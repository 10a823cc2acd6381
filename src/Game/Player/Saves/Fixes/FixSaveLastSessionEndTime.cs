using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState.Impl;

/// <summary>Rewards for a return count from the last save on, as long as nothing else is known.</summary>
public sealed class FixSaveLastSessionEndTime : IFixSaveState
{
    public SaveState Fix(SaveState saveState)
    {
        saveState.ReturnRewardSave.LastSessionEndTicks = saveState.GameProgress.LastSaveTime;
        return saveState;
    }
}
