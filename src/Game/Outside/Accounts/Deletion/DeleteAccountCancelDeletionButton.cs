using Engine.UI;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.SaveSync;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Saves;
using Orvat.Framework.SystemMessages;
using Orvat.HollinOfUsko.Zendesk;

namespace Orvat.HollinOfUsko.DeleteAccount.Impl;

/// <summary>Stops the deletion, at the start of a game whose account was given up.</summary>
public sealed class DeleteAccountCancelDeletionButton : FrameworkBehaviour<IGui>
{
    private const string Tag = "#DeleteAccountCancelDeletionButton# ";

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
        if (!_deleteAccountModule.TryGetDeleteAccountRecord(out var record))
        {
            // Another computer has stopped it already.
            _window.Hide();
            return;
        }
        if (!await DeletionConditions.AreMet(Tag, _serverReach, _saveSyncModule, _systemMessages))
            return;
        _button.Interactable = false;
        var answer = await DeletionLetters.TakeBackAsync(_zendeskModule, record.TicketId, record.Email);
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
