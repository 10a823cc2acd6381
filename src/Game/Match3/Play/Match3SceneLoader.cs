using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Bundles;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Leads into the scene in which levels are played.</summary>
public sealed class Match3SceneLoader(IScenes scenes, ICommonMatch3Config commonMatch3Config, [Inject(Optional = true)] IBundlesModule? bundlesModule)
{
    /// <summary>The open scene's own: whether the last level's interface is gone, so that the next one may begin.</summary>
    public Func<bool>? LevelUiClearCondition { get; set; }

    public bool IsMatch3SceneOpened => scenes.CurrentSceneData == Scene.SceneData;

    private ISceneLoadData Scene => commonMatch3Config.Match3SceneLoadData;

    public bool IsMatchThreeOpened()
    {
        if (scenes.CurrentSceneData is not null)
            return IsMatch3SceneOpened;
        Log.Exception(new InvalidOperationException(
            $"USKO-6300 BaseMatch3Module.IsMatchThreeOpened() _scenesModule \"{scenes}\" CurrentSceneData is null"));
        return false;
    }

    /// <summary>Makes the scene ready for a level. An open one stays, and is cleared of the last level.</summary>
    public async ValueTask Prepare()
    {
        if (scenes.CurrentSceneLoadData != Scene)
        {
            await Load();
            return;
        }
        if (LevelUiClearCondition is { } isUiClear)
            await Wait.Until(isUiClear);
        await Scenes.FreeUnusedAssets();
    }

    public Task Load() => scenes.LoadScene(Scene);

    public async ValueTask LoadBundles()
    {
        if (bundlesModule is not null)
            await bundlesModule.LoadBundlesOnSceneAsync(Scene.SceneData.AssetBundleRule, CancellationToken.None);
    }
}
