using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.Loader;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Takes the player home; after that the scene of the start goes.</summary>
public sealed class LoadHome : LabelledProcess
{
    [Authored] private ILoader _loader = null!;
    [Authored] private SceneObject _screen = null!;

    [Inject] private IScenes _scenes = null!;
    [Inject] private ISound _sounds = null!;
    [Inject] private ICitySceneController _citySceneController = null!;

    public override string NameAnalytics => "LoadScene";

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        if (!_sounds.HaveAllBanksLoaded)
            await Wait.Until(() => _sounds.HaveAllBanksLoaded, ct);
        _scenes.OnLoadSceneComplete += HideScreen;
        try
        {
            await _citySceneController.LoadCitySceneAsync();
        }
        finally
        {
            _scenes.OnLoadSceneComplete -= HideScreen;
        }
        return null;
    }

    protected override void OnEnable() => _loader.OnLoadComplete += UnloadStart;

    protected override void OnDisable() => _loader.OnLoadComplete -= UnloadStart;

    /// <summary>Below lies the screen of all scene changes with the same picture, which fades from here.</summary>
    private void HideScreen(ISceneData loaded) => _screen.SetActive(false);

    private void UnloadStart() => Engine.Scenes.Unload(SceneObject.Scene!).AsTask().Forget();
}
