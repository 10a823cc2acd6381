/*
 * Adds to the list of things a player would lose, whenever the aggregator asks for them.
 * Initialize subscribes AddStreak and Dispose removes it, so entries are added only between the
 * two.
 */
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.WinStreak.Impl;

/// <summary>Warns that a row of wins ends with the level, or rather that rainbow balls are no longer stronger.</summary>
public sealed class WinStreakPinwheelProgressLostHandler(IWinStreak winStreak, IMegaPinwheel megaPinwheel, ProgressLostAggregator progressLostAggregator) : IInitializable, IDisposable
{
    public void Initialize() => progressLostAggregator.OnRequestProgressLostData += AddStreak;

    public void Dispose() => progressLostAggregator.OnRequestProgressLostData -= AddStreak;

    private void AddStreak()
    {
        // The pinwheel outranks the win streak, so at most one entry is added per request: with it
        // on, a streak at stage 3 goes unmentioned. Stage 0 adds nothing.
        if (megaPinwheel.IsMegaPinwheelEnabled)
            progressLostAggregator.AddProgressLostData(new ProgressLostData(null, "", ProgressLostStep.Step2, ProgressLostType.MegaPinwheel));
        else if (winStreak.IsActive && winStreak.CurrentWinStreakStage.CurrentValue is > 0 and var stage)
            progressLostAggregator.AddProgressLostData(new ProgressLostData(
                null, ProgressLostAggregator.PROGRESS_LOST_CROSS_TEXT, ProgressLostStep.Step2, ProgressLostType.WinStreak, stage));
    }
}
