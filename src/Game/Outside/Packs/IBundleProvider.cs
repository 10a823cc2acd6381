using Orvat.Framework.Scenes;

namespace Orvat.Framework.Assets;

/// <summary>Fetches packs, and joins their content to the game's.</summary>
public interface IBundleProvider : IModule
{
    /// <summary>Lets go of packs. What they bring stays until the next cleaning up.</summary>
    void UnloadAssetBundles(IEnumerable<string> names);

    void UnloadAndCleanupAssetBundles(IEnumerable<string> names);

    /// <summary>Ends when all of them are there, or can't be had now. Failures are logged.</summary>
    /// <param name="isOnlyCaching">They are fetched, and join the content at the next start.</param>
    /// <param name="isDisplayErrors">Whether the player hears of a failure.</param>
    Task LoadAssetBundles(IEnumerable<string> names, IProgress<float>? progress, bool isOnlyCaching, bool isDisplayErrors);

    IEnumerable<string> SelectUncached(IEnumerable<string> names);

    IEnumerable<PrioritizedBundle> SelectUncached(IEnumerable<PrioritizedBundle> bundles);

    IEnumerable<string> GetAllAssetBundles();

    IEnumerable<string> GetBundlesBySceneData(ISceneData sceneData);

    /// <summary>Shows the download of what is missing. True when everything is on the computer afterwards.</summary>
    Task<bool> ShowDownloadWindowIfBundlesAreNotCached(IEnumerable<string> names);

    bool IsBundleLoaded(string name);
}

/// <summary>A pack and how soon it is wanted: the higher the sooner.</summary>
public readonly record struct PrioritizedBundle(string Name, int Priority);
