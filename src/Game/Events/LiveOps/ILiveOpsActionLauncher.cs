namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Knows which events and offers run.</summary>
public interface ILiveOpsActionLauncher
{
    BaseLiveOpsAction? GetLaunchedLiveOpsAction(string actionType);

    /// <summary>All that run, the most important first.</summary>
    IEnumerable<BaseLiveOpsAction> GetSortedByShowPriorityActions();
}
