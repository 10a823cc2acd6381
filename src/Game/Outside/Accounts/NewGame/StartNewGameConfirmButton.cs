using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.SystemMessages;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Lets the player begin anew, as somebody whom neither this computer nor the server knows.</summary>
public sealed class StartNewGameConfirmButton : FrameworkBehaviour<INakamaModule>
{
    [Inject] private INakamaModule _nakamaModule = null!;
    [Inject] private IServerReach _serverReach = null!;
    [Inject] private ISystemMessages _systemMessages = null!;

    private Button _button = null!;

    protected override void OnStart()
    {
        _button = SceneObject.RequireComponent<Button>();
        _button.Clicked += () => BeginAnew().Forget();
    }

    private async Task BeginAnew()
    {
        _button.Interactable = false;
        // A server that doesn't hear of it would lead the next start back to this game.
        if (_nakamaModule.IsAuthenticated && (await _serverReach.CheckAsync(DestroyToken)).HasFlag(InternetStates.AvailableInternet))
        {
            await _nakamaModule.DeleteAccountAsync(DestroyToken);
            Scenes.Load(0).AsTask().Forget();
            return;
        }
        await _systemMessages.ShowServerUnavailable();
        if (!IsDestroyed)
            _button.Interactable = true;
    }
}
