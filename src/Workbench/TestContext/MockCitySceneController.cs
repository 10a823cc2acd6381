using Orvat.DeveVudodad.City;
using Orvat.Framework.Scenes;

namespace Tests.Context.Scripts;

/// <summary>There is no home to go to.</summary>
public sealed class MockCitySceneController : ICitySceneController
{
    public event Action OnStartLoadCityScene { add { } remove { } }

    public event Action OnLoadCitySceneComplete { add { } remove { } }

    public ISceneLoadData? CitySceneLoadData => null;

    public bool IsReloadDue { get; set; }

    public bool IsCitySceneOpened() => false;

    public void LoadCityScene()
    {
    }

    public Task LoadCitySceneAsync() => Task.CompletedTask;

    public Task ReloadCityScene(Func<Task>? onUnload) => Task.CompletedTask;
}
