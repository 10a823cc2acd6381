using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Bundles.Impl;

namespace Orvat.Framework.Assets;

/// <summary>Packs: what is here, what comes, and what happens when it doesn't.</summary>
public sealed class AssetsCheatsPart : BaseCheatsPartGeneric<IBundleProvider>
{
    private const string Category = "Tech/Assets";

    [Inject] private RemoteLoaderFactory _remoteLoaderFactory = null!;
    [Inject] private BundlesModule _bundlesModule = null!;

    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Toggle(Category, "Enable Tech Download Fail", () => _remoteLoaderFactory.NeedFailBundleLoadByCheat, isOn => _remoteLoaderFactory.NeedFailBundleLoadByCheat = isOn),
        Button(Category, "Clear cache (RESTART APP)", () =>
        {
            ClearCache();
            Engine.Scenes.Load(0);
        }),
        Button(Category, "Clear cache", ClearCache),
        Button(Category, "Load all chapters", () => _bundlesModule.LoadAllChapterBundles(isOnlyCaching: false).Forget()),
        Button(Category, "Load tournament levels", () => _bundlesModule.LoadTournamentBundlesBundles(isOnlyCaching: false).Forget()),
        Button(Category, "Load match-3", () => _bundlesModule.LoadM3Bundles(isOnlyCaching: false).Forget()),
        Field<int>(Category, "Load up to chapter", chapter => _bundlesModule.LoadBundlesByChapter(chapter, isOnlyCaching: false).Forget()),
    ];

    /// <summary>One for each pack: whether its content is there.</summary>
    [CheatsGroup($"{Category}/Bundles", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Bundles() => Module.GetAllAssetBundles().Select(name => Toggle("", name, () => Module.IsBundleLoaded(name), isOn =>
    {
        if (isOn)
            Module.LoadAssetBundles([name], null, isOnlyCaching: false, isDisplayErrors: false).Forget();
        else
            Module.UnloadAndCleanupAssetBundles([name]);
    }));

    private void ClearCache()
    {
        foreach (var name in Module.GetAllAssetBundles())
        {
            InstalledPacks.Remove(name);
            Log.Info($"[CacheClear] {name} {(Module.IsBundleLoaded(name) ? "inUse" : "clear")}");
        }
    }
}
