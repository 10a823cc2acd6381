using Orvat.DeveVudodad.LiveOps;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>Warns that the row of wins goes with the level.</summary>
public sealed class ArcheryArenaProgressLostSender(ProgressLostAggregator progressLostAggregator, ILiveOpsActionLauncher launcher) : IInitializable, IDisposable
{
    public void Initialize() => progressLostAggregator.OnRequestProgressLostData += AddMultiplier;

    public void Dispose() => progressLostAggregator.OnRequestProgressLostData -= AddMultiplier;

    private void AddMultiplier()
    {
        if (launcher.GetLaunchedLiveOpsAction<ArcheryArenaAction>()?.MultiplierAtStake is { } multiplier)
            progressLostAggregator.AddProgressLostData(new ProgressLostData(null, $"X{multiplier}", ProgressLostStep.Step3, ProgressLostType.ArcherArena));
    }
}
