/*
 * Loads and reloads the home scene named by the config and raises an event before and after.
 * RoadGuide asks it which scene is home and whether that is open. A load that throws never raises
 * the completion event.
 */
using Orvat.DeveVudodad.City;
using Orvat.Framework.Scenes;

namespace Orvat.HollinOfUsko.LevelsRoad.Impl;

/// <summary>Opens the place between two levels.</summary>
public sealed class RoadHome(LevelsRoadConfig config, IScenes scenes) : ICitySceneController
{
    public event Action? OnStartLoadCityScene;

    public event Action? OnLoadCitySceneComplete;

    public ISceneLoadData CitySceneLoadData => config.HomeSceneLoadData;

    public bool IsCitySceneOpened() => scenes.CurrentSceneLoadData == CitySceneLoadData;

    public void LoadCityScene() => LoadCitySceneAsync().Forget();

    public async Task LoadCitySceneAsync()
    {
        OnStartLoadCityScene?.Invoke();
        await scenes.LoadScene(CitySceneLoadData);
        OnLoadCitySceneComplete?.Invoke();
    }

    public async Task ReloadCityScene(Func<Task>? onUnload)
    {
        OnStartLoadCityScene?.Invoke();
        await scenes.UnloadScene();
        // Runs between unloading and loading, so the callback's work is finished before the scene
        // comes back.
        if (onUnload is not null)
            await onUnload();
        await scenes.LoadScene(CitySceneLoadData);
        OnLoadCitySceneComplete?.Invoke();
    }
}
