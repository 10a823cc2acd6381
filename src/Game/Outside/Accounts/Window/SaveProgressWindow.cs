/*
 * Carries out one sign-in, sign-out or switch at a time and tells the player and the analytics how
 * it ended. RunAsync locks the buttons, checks the connection, lets FulfilAsync run the wish with
 * save sync off, and may run a second one if the identity has no account and the player wants a
 * new one. TellAsync then chooses the message by the kind of result. After a switch of account the
 * first scene is loaded again and sync stays off.
 */
using Orvat.DeveVudodad.SaveSync;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Gui;
using Orvat.Framework.SystemMessages;
using Orvat.Framework.User;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Where players get the code for their other computers. It fulfils one wish at a time, and in another account the game begins anew.</summary>
public sealed class SaveProgressWindow : FrameworkBehaviour<INakamaSocialAuth>
{
    [Inject] private INakamaSocialAuth _nakamaSocialAuth = null!;
    [Inject] private ISocialAuthProviderState _providerState = null!;
    [Inject] private ISaveSyncModule _saveSyncModule = null!;
    [Inject] private IServerReach _serverReach = null!;
    [Inject] private ISystemMessages _systemMessages = null!;
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private SignalBus _signalBus = null!;

    [Authored] private SocialAuthButtonInteractable _buttonInteractable = null!;
    [Authored] private DlgSaveProgressAnalyticsComponent _saveProgressAnalytics = null!;
    [Authored] private TemplateReference _confirmDialog = new();

    /// <summary>The player may be signed in or out now.</summary>
    public event Action? Updated;

    /// <summary>Answers how it ended, after whatever there was to say about it.</summary>
    public async Task<IResult> RunAsync(SocialAuthProviderTypes type, Func<CancellationToken, Task<IResult>> wish)
    {
        _buttonInteractable.SetInteractable(false);
        // Taken before the wish, which may itself change who is signed in.
        var info = DlgSaveProgressAnalyticsComponent.Describe(_nakamaSocialAuth.GetLoggedProviders());
        try
        {
            var result = (await _serverReach.CheckAsync(DestroyToken)).HasFlag(InternetStates.NotAvailableInternet)
                ? new InternetUnavailableErrorResult()
                : await FulfilAsync(wish);
            // The result carries the type and token that found nobody, so the same identity is
            // used again, this time with leave to create an account. If the player declines, the
            // result stays as it is and TellAsync says nothing about it.
            if (result is AccountNotFoundResult unknown && await OfferNewAccountAsync())
                result = await FulfilAsync(cancellation => _nakamaSocialAuth.LoginAsync(unknown.Type, unknown.Token, cancellation));
            await TellAsync(result, type, info);
            return result;
        }
        finally
        {
            // Runs after failures and exceptions too, so the buttons don't stay locked. A
            // destroyed window has nothing left to unlock or update.
            if (!IsDestroyed)
            {
                _buttonInteractable.SetInteractable(true);
                Updated?.Invoke();
            }
        }
    }

    /// <summary>A copy of this game must not reach the account that it leads to.</summary>
    private async Task<IResult> FulfilAsync(Func<CancellationToken, Task<IResult>> wish)
    {
        _saveSyncModule.IsEnabled = false;
        IResult? result = null;
        try
        {
            return result = await wish(DestroyToken);
        }
        finally
        {
            // If the wish throws, result is still null and sync goes on again. After a switch it
            // stays off, since the running game still belongs to the former player until the scene
            // is loaded anew.
            _saveSyncModule.IsEnabled = result is not SwitchAccountResult;
        }
    }

    /// <summary>Nobody plays with that identity: the player may begin a new game with it.</summary>
    private async Task<bool> OfferNewAccountAsync()
    {
        // Ends the visit before the dialog opens; Reset begins another once it is closed.
        _saveProgressAnalytics.Fire();
        var offer = new NewAccountOffer();
        // The dialog's button sets IsTaken on this same object. Closing the dialog in another way
        // leaves it false.
        await _viewStack.ShowModalView(new ViewData(_confirmDialog, LayersId.Main, new DataProvider(offer)));
        if (IsDestroyed)
            return false;
        _saveProgressAnalytics.Reset();
        return offer.IsTaken;
    }

    private async Task TellAsync(IResult result, SocialAuthProviderTypes type, string info)
    {
        // The order matters: a switch would otherwise be taken for a plain success, and missing
        // internet could be judged by its status code. AccountNotFoundResult matches no case, as
        // the player has already answered the offer.
        switch (result)
        {
            case SwitchAccountResult switched:
                SwitchAccount(switched, type, info);
                break;
            case { Success: true }:
                // Signing out saves nothing.
                if (_nakamaSocialAuth.IsLoggedInByType(type))
                    _signalBus.Fire(new SaveProgressSuccessSignal(info, type, _saveProgressAnalytics.OperationId));
                break;
            case InternetUnavailableErrorResult:
                await TellErrorAsync("not_available_internet", () => _systemMessages.ShowNoInternetConnection(needHidePreviousView: true), type, info);
                break;
            // Nobody answered, or somebody who can't help now.
            case not AccountNotFoundResult and { StatusCode: 0 or >= 500 }:
                await TellErrorAsync("error", () => _systemMessages.ShowServerUnavailable(), type, info);
                break;
            // Here the server did answer but refused, for example with 409, whereas 0 or 503 ends
            // in the case above.
            case not AccountNotFoundResult:
                await TellErrorAsync("error", () => _systemMessages.ShowUnknownError(needHidePreviousView: true), type, info);
                break;
        }
    }

    private async Task TellErrorAsync(string message, Func<Task> show, SocialAuthProviderTypes type, string info)
    {
        // The visit ends first, and the error signal still carries its id, because Reset draws a
        // new one only after the message.
        _saveProgressAnalytics.Fire();
        _signalBus.Fire(new DlgSaveProgressErrorSignal(info, type, message, _saveProgressAnalytics.OperationId));
        await show();
        if (!IsDestroyed)
            _saveProgressAnalytics.Reset();
    }

    private void SwitchAccount(SwitchAccountResult switched, SocialAuthProviderTypes type, string info)
    {
        // With nothing remembered for either user, the linked ids of the account decide who counts
        // as signed in, so no old sign-out lingers.
        _providerState.ResetByUserId(switched.CurrentUserId);
        _providerState.ResetByUserId(switched.NewUserId);
        _signalBus.Fire(new SaveProgressSuccessSignal(info, type, _saveProgressAnalytics.OperationId));
        // Sent before the scene goes, or else the exit would be told as "unknown" when the window
        // is destroyed.
        _saveProgressAnalytics.Fire();
        _signalBus.Fire(new OnUserIdChangedSignal("social_link", switched.CurrentUserId, switched.NewUserId));
        Scenes.Load(0);
    }
}
