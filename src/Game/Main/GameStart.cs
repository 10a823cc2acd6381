using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Takes the player home once all services are there.</summary>
public sealed class GameStart : Component
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private ISaveStateProvider _saveStateProvider = null!;
    [Inject] private ICitySceneController _citySceneController = null!;

    protected override void OnStart()
    {
        _tokens.Initialize();
        _tokens.FireStartingTokenAmountChangedSignal();
        _saveStateProvider.GameProgressSave.IsFirstGameStart = false;
        _citySceneController.LoadCityScene();
    }
}
