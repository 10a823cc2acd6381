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

    [Authored] private Button _buttonConfirm = null!;
    [Authored] private Button _buttonCancel = null!;
    [Authored] private Button _buttonClose = null!;
    [Authored] private TextField _inputField = null!;

    /// <summary>Where support may answer.</summary>
    [Authored] private TextField _email = null!;

    /// <summary>Support has the letter.</summary>
    public event Action? OnConfirmed;

    protected override void OnWake()
    {
        base.OnWake();
        _buttonConfirm.Clicked += () => Confirm().Forget();
    }

    private async Task Confirm()
    {
        if (!await DeletionConditions.AreMet(Tag, _serverReach, _saveSyncModule, _systemMessages))
            return;
        SetInteractable(false);
        var letter = await _zendeskModule.DeleteAccountRequestAsync(_email.Value.Trim());
        if (letter.Failure)
        {
            Log.Info($"{Tag}Failed to send a request to delete an account in Zendesk! : {letter.Message}");
            await _systemMessages.ShowUnknownError(needHidePreviousView: true);
            SetInteractable(true);
            return;
        }
        OnConfirmed?.Invoke();
        _deleteAccountModule.Delete(letter.Data);
        if (!await SendSave() && await TakeBack(letter.Data))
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

    private async Task<bool> TakeBack(string ticketId)
    {
        Log.Info($"{Tag}Failed to send saves to server, after deleting account!");
        if ((await _zendeskModule.CancelDeletionAccountCommentRequestAsync(ticketId)).Failure)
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

/// <summary>Stops the deletion, at the start of a game whose account was given up.</summary>
public sealed class DeleteAccountCancelDeletionButton : FrameworkBehaviour<IGui>
{
    private const string Tag = "#DeleteAccountCancelDeletionButton# ";

    /// <summary>The letter is closed, and takes no more comments.</summary>
    private const long Forbidden = 403;

    [Inject] private IDeleteAccountModule _deleteAccountModule = null!;
    [Inject] private IZendeskModule _zendeskModule = null!;
    [Inject] private ISaveSyncModule _saveSyncModule = null!;
    [Inject] private IServerReach _serverReach = null!;
    [Inject] private ISystemMessages _systemMessages = null!;
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private Button _button = null!;
    [Authored] private IView _window = null!;

    /// <summary>Support knows.</summary>
    public event Action? OnCanceled;

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += () => CancelDeletion().Forget();
    }

    private async Task CancelDeletion()
    {
        if (!await DeletionConditions.AreMet(Tag, _serverReach, _saveSyncModule, _systemMessages))
            return;
        _button.Interactable = false;
        if (!_deleteAccountModule.TryGetDeleteAccountRecord(out var record))
            return;
        var answer = await _zendeskModule.CancelDeletionAccountCommentRequestAsync(record.TicketId);
        if (answer is ZendeskErrorResult { Status: Forbidden })
            answer = await _zendeskModule.CancelDeletionAccountRequestAsync();
        if (answer.Failure)
        {
            Log.Info($"{Tag}Failed to submit a request to cancel account deletion in Zendesk! \n{answer.Message}");
            _systemMessages.ShowUnknownError(needHidePreviousView: true).Forget();
            _button.Interactable = true;
            return;
        }
        OnCanceled?.Invoke();
        _deleteAccountModule.Cancel(record.TicketId);
        _signalBus.Fire(new SaveSignal(SaveTrigger.DeleteAccount));
        _window.Hide();
    }
}

/// <summary>Whether the copy on the server can learn of it now. Says what is in the way.</summary>
internal static class DeletionConditions
{
    public static async Task<bool> AreMet(string tag, IServerReach serverReach, ISaveSyncModule saveSyncModule, ISystemMessages systemMessages)
    {
        if (serverReach.States.HasFlag(InternetStates.NotAvailableInternet))
        {
            Log.Info($"{tag}Internet is not available. Unable to read server saves");
            await systemMessages.ShowNoInternetConnection(needHidePreviousView: true);
            return false;
        }
        if (saveSyncModule.State == SaveSyncState.AuthedSynced)
            return true;
        Log.Info($"{tag}need to synchronize your saves. SaveSyncState : {saveSyncModule.State}");
        await systemMessages.ShowServerUnavailable();
        return false;
    }
}

/// <summary>An account that lies on this computer alone needs nobody to delete it, and nobody could without a desk that reads letters.</summary>
public sealed class DeleteAccountToggle : Component
{
    [Inject] private INakamaRemoteConfig _remoteConfig = null!;
    [Inject] private IHelpDesk _desk = null!;

    protected override void OnWake() => SceneObject.SetActive(_remoteConfig.IsServerShared() && _desk.Host is not null, "there is no account elsewhere");
}
