using System.Globalization;
using System.Text.RegularExpressions;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Bundles.Impl;

/// <inheritdoc/>
public sealed class BundlesModule(
    IBundleProvider bundleProvider, BundlesResourcesProvider resourcesProvider, IBundlesModuleConfig config, QuestBundleAssistant questAssistant,
    M3BundleAssistant m3Assistant, SceneBundleAssistant sceneAssistant) : IBundlesModule, IModule, IDisposable
{
    private const string Match3Bundle = "remote_m3";
    private const string TournamentBundle = "champion_tournament";

    /// <summary>Names that testers took in, whatever the player's progress.</summary>
    private readonly List<string> _loadBundles = [];

    /// <summary>The first that was not reached yet.</summary>
    private int _stage;

    /// <summary>The one that has its rules, for those that content makes.</summary>
    public static BundlesModule? Instance { get; private set; }

    public bool IsValid => true;

    /// <summary>What no rule holds back.</summary>
    public IEnumerable<string> FreeBundles =>
        bundleProvider.GetAllAssetBundles().Where(name => !resourcesProvider.Rules.Exists(rule => rule.BundleName == name));

    public void Initialize()
    {
        if (Instance is not null)
            throw new InvalidOperationException("Bundles module is singleton!");
        foreach (var rule in resourcesProvider.Rules)
        {
            if (rule.IsLoadByScene)
                sceneAssistant.HandleRule(rule);
            if (rule.IsLoadByM3Progress)
                m3Assistant.HandleRule(rule);
            else
                questAssistant.HandleRule(rule);
        }
        Instance = this;
    }

    public void Dispose() => Instance = null;

    public void QuestComplete(int questId) => Follow(questAssistant.Reach(questId));

    /// <summary>What lies between counts too, one after the other: the stage may jump, and a pack that went may come again later.</summary>
    public void CheckBundlesForM3Stage(int stage)
    {
        foreach (var clamp in m3Assistant.GetClamps(_stage, stage))
            Follow(m3Assistant.Reach(clamp));
        _stage = Math.Max(_stage, stage + 1);
    }

    public async Task<bool> ShowDownloadWindowIfNextBundleNotCached(int questId)
    {
        string[] names = [.. questAssistant.GetLoadsAt(questId).Select(record => record.BundleName).Intersect(bundleProvider.GetAllAssetBundles())];
        return names.Length == 0 || await bundleProvider.ShowDownloadWindowIfBundlesAreNotCached(names);
    }

    public Task LoadBundlesByRule(IAssetBundleRule rule) => bundleProvider.LoadAssetBundles(GetBundleNamesByRule(rule), null, isOnlyCaching: true, isDisplayErrors: true);

    public IEnumerable<string> GetBundleNamesByRule(IAssetBundleRule rule) => rule.Apply(bundleProvider.GetAllAssetBundles(), isLoading: true);

    public void SyncByLastQuest(int questId) => questAssistant.AddToLoadPool(questAssistant.GetLoadsAt(questId));

    public void PreloadBundles() => Preload([.. questAssistant.GetPreloadPool(), .. m3Assistant.GetPreloadPool()]);

    /// <summary>Nobody waits for what isn't on the computer, unless the scene itself names it.</summary>
    public Task LoadBundlesOnSceneAsync(IAssetBundleRule? rule, CancellationToken cancellation)
    {
        if (config.PreloadQuestsCapacity > 0)
            PreloadBundles();
        var due = Known(AggregatePools(false).Select(record => record.BundleName)).ToList();
        var asked = rule is null ? [] : sceneAssistant.GetBundlesForSceneRule(rule);
        return bundleProvider.LoadAssetBundles([.. due.Except(bundleProvider.SelectUncached(due)).Union(asked)], null, isOnlyCaching: false, isDisplayErrors: false);
    }

    public BundleRecord[] AggregatePools(bool? isForScene = null) => [.. questAssistant.GetPool(isForScene), .. m3Assistant.GetPool(isForScene)];

    /// <summary>Packs with rules pass only where testers took them in.</summary>
    public List<string> CreateBundlesList(IEnumerable<string> bundles, IEnumerable<string>? common) =>
        [.. common ?? [], .. bundles.Where(name => !resourcesProvider.Filter.CheckBundleName(name) || _loadBundles.Contains(name))];

    public IEnumerable<string> GetLoadBundles(IEnumerable<string> bundles) =>
        CreateBundlesList(bundles, resourcesProvider.CommonFilter.Apply(_loadBundles, isLoading: true)).Distinct();

    public Task LoadAllChapterBundles(bool isOnlyCaching) => LoadChapterBundles(_ => true, isOnlyCaching);

    public Task LoadBundlesByChapter(int targetChapterIndex, bool isOnlyCaching) =>
        LoadChapterBundles(name => int.Parse(Regex.Match(name, @"\d+").Value, CultureInfo.InvariantCulture) <= targetChapterIndex, isOnlyCaching);

    public Task LoadTournamentBundlesBundles(bool isOnlyCaching) => LoadAssetBundles(isOnlyCaching, [TournamentBundle]);

    public Task LoadM3Bundles(bool isOnlyCaching) => LoadAssetBundles(isOnlyCaching, [Match3Bundle]);

    public Task LoadAssetBundles(bool isOnlyCaching, IEnumerable<string> bundlesForLoading) =>
        bundleProvider.LoadAssetBundles(bundlesForLoading, null, isOnlyCaching, isDisplayErrors: false);

    private Task LoadChapterBundles(Predicate<string> isWanted, bool isOnlyCaching)
    {
        _loadBundles.AddRange(AggregatePools().Select(record => record.BundleName).Except(_loadBundles).ToList());
        List<string> added = [.. resourcesProvider.CommonFilter.Apply(bundleProvider.GetAllAssetBundles(), isLoading: true).Except(_loadBundles).Where(name => isWanted(name))];
        _loadBundles.AddRange(added);
        return LoadAssetBundles(isOnlyCaching, added);
    }

    private void Follow((List<string> Unload, List<PrioritizedBundle> Preload) change)
    {
        if (change.Unload.Count > 0)
            bundleProvider.UnloadAssetBundles(change.Unload);
        Preload(change.Preload);
    }

    private void Preload(List<PrioritizedBundle> bundles)
    {
        var names = Known((config.IsPrioritizedLoading ? bundles.OrderByDescending(bundle => bundle.Priority) : bundles.AsEnumerable()).Select(bundle => bundle.Name)).ToList();
        if (names.Count > 0)
            bundleProvider.LoadAssetBundles(names, null, isOnlyCaching: true, isDisplayErrors: false).Forget();
    }

    /// <summary>A rule may name what nobody has made yet.</summary>
    private IEnumerable<string> Known(IEnumerable<string> names) => names.Intersect(bundleProvider.GetAllAssetBundles());
}

/// <summary>Keeps packs with rules out of what a scene itself asks for.</summary>
public sealed class ChapterRule : IAssetBundleRule
{
    public IEnumerable<string> Apply(IEnumerable<string> bundleNames, bool isLoading) => BundlesModule.Instance is not { } module ? bundleNames
        : isLoading ? module.GetLoadBundles(bundleNames)
        : module.CreateBundlesList(bundleNames, null);

    public bool CheckBundleName(string bundleName) => true;
}
