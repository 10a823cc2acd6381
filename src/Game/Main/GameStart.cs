using Orvat.DeveVudodad.City;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Takes the player home once all services are there.</summary>
public sealed class GameStart : Component
{
    [Inject] private ICitySceneController _citySceneController = null!;

    protected override void OnStart() => _citySceneController.LoadCityScene();
}
