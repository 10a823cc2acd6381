using Orvat.DeveVudodad.LiveOps.Impl;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Which events have a pack of their own. It came with the game, so it names packs that come later.</summary>
public sealed class LiveOpsBundlesLoaderResourcesProvider : DataAsset
{
    [Authored] private List<BundleByAction> _bundlesByActions = [];

    /// <summary>None for an event that brings nothing.</summary>
    public string? GetBundleName(string actionName) => _bundlesByActions.Find(entry => entry.ActionName == actionName)?.BundleName;

    public IEnumerable<string> GetActionsBundlesNames() => _bundlesByActions.Select(entry => entry.BundleName);
}

/// <param name="ActionName">The event's id in the calendar.</param>
public sealed record BundleByAction(string ActionName, string BundleName)
{
    public BundleByAction() : this("", "")
    {
    }
}

/// <summary>Knows the packs of events, so that those of events that don't run are not fetched. It fetches none itself.</summary>
public sealed class LiveOpsBundlesLoader(
    LiveOpsBundlesLoaderResourcesProvider resources, BattlePassResourcesProvider battlePassResources, ILiveOpsActionLauncher launcher)
{
    private const int MonthsOfYear = 12;

    /// <summary>What no event needs at present.</summary>
    public IEnumerable<string> GetIdleBundles()
    {
        var month = launcher.GetActionsOfType<BattlePassAction>().FirstOrDefault() is { } pass ? pass.GetCalendarStartMonth() : -1;
        List<string> needed = GetBundlesForActions([.. launcher.GetSortedByShowPriorityActions().Select(action => action.ActionId)]);
        return GetControlledBundlesExceptEnumerable(GetBattlePassBundle(month) is { } bundle ? [.. needed, bundle] : needed).Except(needed);
    }

    public List<string> GetBundlesForActions(IEnumerable<string> actionsNames) => [.. actionsNames.Select(resources.GetBundleName).OfType<string>()];

    /// <param name="battlePassMonth">Below 1 when none runs.</param>
    public string? GetBattlePassBundle(int battlePassMonth) =>
        battlePassMonth is >= 1 and <= MonthsOfYear && battlePassResources.GetSkinByMonth(battlePassMonth).BundleName is { Length: > 0 } name ? name : null;

    public List<string> GetControlledBundles() => [.. battlePassResources.GetAllSkinsBundles().Concat(resources.GetActionsBundlesNames()).Where(name => name.Length > 0)];

    /// <summary>Leaves out one for each that is named.</summary>
    public IEnumerable<string> GetControlledBundlesExceptEnumerable(IEnumerable<string> exceptedBundles)
    {
        var controlled = GetControlledBundles();
        foreach (var name in exceptedBundles)
            controlled.Remove(name);
        return controlled;
    }
}
