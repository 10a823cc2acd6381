/*
 * Keeps track of which packs the player's progress calls for. HandleRule of the quest and level
 * assistants passes a rule to Register, which files its steps by clamp and fills the pools from
 * the progress made so far. Later progress comes in through Reach, which moves packs in and out of
 * those pools. SceneBundleAssistant has no pools of its own: it asks the other two whether a pack
 * is due, so they need their rules before it is queried.
 */
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Bundles.Impl;

/// <summary>Knows which packs one kind of progress asks for.</summary>
public interface IBundleAssistant
{
    IEnumerable<BundleRecord> GetPool(bool? isForScene = null);

    /// <summary>What is to be fetched ahead. Nothing until there is more than the last time.</summary>
    IEnumerable<PrioritizedBundle> GetPreloadPool();
}

/// <inheritdoc/>
public class BundleAssistant : IBundleAssistant
{
    /// <summary>
    /// A clamp is a quest in one subclass and a number of passed levels in the other. Entries stay
    /// in these three lists after their clamp was reached.
    /// </summary>
    private readonly List<(int Clamp, PrioritizedBundle Bundle)> _preload = [];
    private readonly List<(int Clamp, BundleRecord Record)> _load = [];
    private readonly List<(int Clamp, string Name)> _unload = [];
    private readonly HashSet<PrioritizedBundle> _preloadPool = [];
    private readonly HashSet<BundleRecord> _loadPool = [];
    private bool _isPreloadedPoolSend;

    /// <summary>
    /// Null gives all records. The result is a lazy view of the live set, so copy it before calling
    /// anything that adds to the pool.
    /// </summary>
    public IEnumerable<BundleRecord> GetPool(bool? isForScene = null) => _loadPool.Where(record => isForScene is null || record.IsLoadByScene == isForScene);

    public IEnumerable<PrioritizedBundle> GetPreloadPool()
    {
        // Hands out the whole pool, not just what is new, and then nothing until Reach adds a
        // pack.
        var wasSent = _isPreloadedPoolSend;
        _isPreloadedPoolSend = true;
        return wasSent ? [] : _preloadPool;
    }

    /// <summary>
    /// Records compare by bundle name alone, so the flags of the one passed in don't matter.
    /// </summary>
    public bool IsDue(BundleRecord record) => _loadPool.Contains(record);

    /// <summary>What completing this brings in.</summary>
    public IEnumerable<BundleRecord> GetLoadsAt(int clamp) => Take(_load, clamp);

    /// <summary>
    /// A record whose bundle is already in the pool is dropped, and the earlier one keeps its
    /// flags.
    /// </summary>
    public void AddToLoadPool(IEnumerable<BundleRecord> records) => _loadPool.UnionWith(records);

    /// <summary>Where something changes, from one to the other, both included.</summary>
    public int[] GetClamps(int first, int last) =>
    [
        .. _preload.Select(preload => preload.Clamp).Concat(_load.Select(load => load.Clamp)).Concat(_unload.Select(unload => unload.Clamp))
            .Where(clamp => clamp >= first && clamp <= last).Distinct().Order(),
    ];

    /// <summary>Something was reached. Answers what is no longer wanted, and what is to be fetched now.</summary>
    public (List<string> Unload, List<PrioritizedBundle> Preload) Reach(int clamp)
    {
        List<string> unload = [.. Take(_unload, clamp)];
        // Removal comes before adding, so a bundle that is unloaded and loaded at the same clamp
        // ends up in the pool.
        _loadPool.RemoveWhere(record => unload.Contains(record.BundleName));
        _loadPool.UnionWith(GetLoadsAt(clamp));
        // Add answers false for what the pool already holds, so only new packs are returned. The
        // filter changes the pool, and the list makes it run exactly once.
        List<PrioritizedBundle> preload = [.. Take(_preload, clamp).Where(bundle => _preloadPool.Add(bundle))];
        // Only a new pack reopens the pool for GetPreloadPool; with none the flag stays as it was.
        _isPreloadedPoolSend &= preload.Count == 0;
        return (unload, preload);
    }

    /// <summary>
    /// A negative clamp means that the rule has no such step; 0 is a real one. The two conditions
    /// are asked only now, to catch up with progress already made.
    /// </summary>
    protected void Register(BundleRule rule, int preload, int load, int unload, Func<int, bool> isPreloadDue, Func<int, bool> isLoadDue)
    {
        if (preload >= 0)
        {
            var bundle = new PrioritizedBundle(rule.BundleName, rule.Priority);
            _preload.Add((preload, bundle));
            if (isPreloadDue(preload))
                _preloadPool.Add(bundle);
        }
        if (load >= 0)
        {
            _load.Add((load, rule.Record));
            if (isLoadDue(load))
                _loadPool.Add(rule.Record);
        }
        if (unload >= 0)
            _unload.Add((unload, rule.BundleName));
    }

    private static IEnumerable<T> Take<T>(List<(int Clamp, T Item)> registered, int clamp) =>
        registered.Where(entry => entry.Clamp == clamp).Select(entry => entry.Item);
}

/// <summary>Packs that belong to parts of the story.</summary>
public sealed class QuestBundleAssistant(IQuestsDataController quests) : BundleAssistant
{
    public void HandleRule(BundleRule rule)
    {
        // Once the unloading quest is completed the rule is over, and none of its steps are
        // registered. Preloading is due from the moment a quest is available, loading only when it
        // is among the first quests or completed.
        if (!quests.CompletedQuests.Contains(rule.UnloadClamp))
            Register(
                rule, rule.PreloadClamp, rule.LoadClamp, rule.UnloadClamp,
                quest => quests.AvailableQuests.Contains(quest) || quests.CompletedQuests.Contains(quest),
                quest => quests.FirstQuests.Contains(quest) || quests.CompletedQuests.Contains(quest));
    }
}

/// <summary>Packs that belong to levels.</summary>
public sealed class M3BundleAssistant(IGameProgressData gameProgressData) : BundleAssistant
{
    public void HandleRule(BundleRule rule)
    {
        var passed = gameProgressData.PassedLevels.CurrentValue;
        // A negative unload clamp never ends the rule. With 10, the rule still counts at 10 passed
        // levels and is left out from 11 on.
        if (rule.M3UnloadClamp < 0 || passed <= rule.M3UnloadClamp)
            Register(rule, rule.M3PreloadClamp, rule.M3LoadClamp, rule.M3UnloadClamp, clamp => passed >= clamp, clamp => passed >= clamp);
    }
}

/// <summary>Packs that scenes name.</summary>
public sealed class SceneBundleAssistant(IBundleProvider bundleProvider, QuestBundleAssistant questAssistant, M3BundleAssistant m3Assistant)
{
    private readonly Dictionary<string, BundleRecord> _allRecords = [];

    /// <summary>
    /// Add throws on a name it already has, so a bundle may have only one rule here.
    /// </summary>
    public void HandleRule(BundleRule rule) => _allRecords.Add(rule.BundleName, rule.Record);

    /// <summary>Those that no progress holds back.</summary>
    public IEnumerable<string> GetBundlesForSceneRule(IAssetBundleRule rule) => bundleProvider.GetAllAssetBundles().Where(name =>
        rule.CheckBundleName(name)
        && (!_allRecords.TryGetValue(name, out var record) || record.IsNotLoadByClamp || questAssistant.IsDue(record) || m3Assistant.IsDue(record)));
}
