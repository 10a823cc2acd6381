using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>Leads from the first screen home; then that screen goes.</summary>
public sealed class PlayButton : FrameworkBehaviour<IScenes>
{
    [Authored] private Button _button = null!;

    [Inject] private IViewStack _viewStack = null!;
    [Inject] private ICitySceneController _citySceneController = null!;
    [Inject] private IScenes _scenes = null!;
    [Inject] private SecondWave _secondWave = null!;

    private bool _isLoading;

    /// <summary>Raised when nothing lies between the player and the city any more.</summary>
    public event Action? OnGameLoadedEvent;

    protected override void OnEnable() => _button.Clicked += OnButtonClick;

    protected override void OnDisable() => _button.Clicked -= OnButtonClick;

    private void OnButtonClick() => LoadCitySceneAsync().Forget();

    private async Task LoadCitySceneAsync()
    {
        if (_isLoading)
            return;
        _isLoading = true;
        _scenes.OnLoadSceneComplete += UnloadFirstScene;
        try
        {
            await _viewStack.WaitForStackRelease();
            _secondWave.Finish();
            OnGameLoadedEvent?.Invoke();
            await _citySceneController.LoadCitySceneAsync();
        }
        finally
        {
            // Whoever could not be let in may knock again.
            _scenes.OnLoadSceneComplete -= UnloadFirstScene;
            _isLoading = false;
        }
    }

    /// <summary>The screen of scene changes lies over both, with the same picture.</summary>
    private void UnloadFirstScene(ISceneData loaded)
    {
        if (loaded.SceneGuid == _citySceneController.CitySceneLoadData?.SceneData.SceneGuid)
            Engine.Scenes.Unload(SceneObject.Scene!).AsTask().Forget();
    }
}
