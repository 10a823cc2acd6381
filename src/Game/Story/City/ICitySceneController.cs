using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.City;

/// <summary>Opens the scene in which the player is at home.</summary>
public interface ICitySceneController
{
    event Action OnStartLoadCityScene;

    event Action OnLoadCitySceneComplete;

    ISceneLoadData CitySceneLoadData { get; }

    bool IsCitySceneOpened();

    void LoadCityScene();

    Task LoadCitySceneAsync();

    /// <summary>The step runs between the old scene's end and the new one's load.</summary>
    Task ReloadCityScene(Func<Task>? onUnload);
}
