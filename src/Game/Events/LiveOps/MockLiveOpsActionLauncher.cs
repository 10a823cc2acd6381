namespace Orvat.DeveVudodad.LiveOps;

/// <summary>For a game in which no events run.</summary>
public sealed class MockLiveOpsActionLauncher : ILiveOpsActionLauncher
{
    public BaseLiveOpsAction? GetLaunchedLiveOpsAction(string actionType) => null;

    public IEnumerable<BaseLiveOpsAction> GetSortedByShowPriorityActions() => [];
}
