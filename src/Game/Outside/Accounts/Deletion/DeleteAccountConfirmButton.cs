using Engine.UI;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.SaveSync;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;
using Orvat.Framework.SystemMessages;
using Orvat.HollinOfUsko.Zendesk;

namespace Orvat.HollinOfUsko.DeleteAccount.Impl;

/// <summary>Asks support to delete the account. The wish must reach the copy on the server, too, or another computer would know nothing of it; if it can't, it is taken back.</summary>
public sealed class DeleteAccountConfirmButton : FrameworkBehaviour<IGui>
{
    private const string Tag = "#DeleteAccountConfirmButton# ";

    [Inject] private IDeleteAccountModule _deleteAccountModule = null!;
    [Inject] private IZendeskModule _zendeskModule = null!;
    [Inject] private ISaveSyncModule _saveSyncModule = null!;
    [Inject] private IServerReach _serverReach = null!;
    [Inject] private ISystemMessages _systemMessages = null!;
    [Inject] private SignalBus _signalBus = null!;
    [Inject] private IHelpDesk _desk = null!;

    [Authored] private Button _buttonConfirm = null!;
    [Authored] private Button _buttonCancel = null!;
    [Authored] private Button _buttonClose = null!;
    [Authored] private TextField _inputField = null!;

    /// <summary>Where support may answer. Only a desk that answers by mail asks for it.</summary>
    [Authored] private TextField _email = null!;
    [Authored] private SceneObject _emailLabel = null!;

    /// <summary>Support has the letter.</summary>
    public event Action? OnConfirmed;

    protected override void OnWake()
    {
        base.OnWake();
        _email.SceneObject.SetActive(_desk.Host is not null);
        _emailLabel.SetActive(_desk.Host is not null);
        _buttonConfirm.Clicked += () => Confirm().Forget();
    }

    private async Task Confirm()
    {
        var email = _email.Value.Trim();
        if (_desk.Host is not null && !email.Contains('@'))
        {
            EventSystem.Current?.Selected = _email.SceneObject;
            return;
        }
        if (!await DeletionConditions.AreMet(Tag, _serverReach, _saveSyncModule, _systemMessages))
            return;
        SetInteractable(false);
        var letter = await _zendeskModule.DeleteAccountRequestAsync(email);
        if (letter.Failure)
        {
            Log.Info($"{Tag}Failed to send a request to delete an account in Zendesk! : {letter.Message}");
            await _systemMessages.ShowUnknownError(needHidePreviousView: true);
            SetInteractable(true);
            return;
        }
        OnConfirmed?.Invoke();
        _deleteAccountModule.Delete(letter.Data, email);
        if (!await SendSave() && await TakeBack(letter.Data, email))
            return;
        BeginAnew();
    }

    /// <summary>The start tells what happens to the account.</summary>
    private static void BeginAnew() => Scenes.Load(0);

    private async Task<bool> SendSave()
    {
        bool? isSent = null;
        _saveSyncModule.OnSendSave += Listen;
        _signalBus.Fire(new SaveSignal(SaveTrigger.DeleteAccount));
        await Wait.Until(() => isSent is not null);
        _saveSyncModule.OnSendSave -= Listen;
        return isSent == true;

        void Listen(bool isWritten) => isSent = isWritten;
    }

    private async Task<bool> TakeBack(string ticketId, string email)
    {
        Log.Info($"{Tag}Failed to send saves to server, after deleting account!");
        if ((await DeletionLetters.TakeBackAsync(_zendeskModule, ticketId, email)).Failure)
        {
            Log.Info($"{Tag}Failed to cancel account deletion in Zendesk! ticketId : {ticketId}");
            return false;
        }
        _deleteAccountModule.Cancel(ticketId);
        _systemMessages.ShowServerUnavailable().Forget();
        SetInteractable(true);
        return true;
    }

    private void SetInteractable(bool value)
    {
        if (!IsDestroyed)
            _buttonConfirm.Interactable = _buttonCancel.Interactable = _buttonClose.Interactable = _inputField.Interactable = value;
    }
}
