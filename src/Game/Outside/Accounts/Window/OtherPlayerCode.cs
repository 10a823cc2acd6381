/*
 * Reads a typed code, switches to its account through SaveProgressWindow.RunAsync, and uses the
 * notice for answers about the code itself. Troubles such as a missing connection are told by the
 * window, so they leave the notice alone.
 */
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.Framework.Localization.Impl;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Takes a code from another computer, whose game goes on here.</summary>
public sealed class OtherPlayerCode : FrameworkBehaviour<INakamaSocialAuth>
{
    [Inject] private INakamaSocialAuth _nakamaSocialAuth = null!;

    [Authored] private SaveProgressWindow _window = null!;
    [Authored] private DlgSaveProgressAnalyticsComponent _saveProgressAnalytics = null!;
    [Authored] private TextField _field = null!;
    [Authored] private Button _button = null!;

    /// <summary>Says what becomes of the game here, and after a try what is wrong with the code.</summary>
    [Authored] private LocalizationText _notice = null!;
    [Authored, LocalizationKey] private string _unknownKey = "";
    [Authored, LocalizationKey] private string _ownKey = "";

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += () => TakeOverAsync().Forget();
        // Another code is another try.
        _field.Changed += _ => _notice.UpdateLocaleKey(_notice.LocaleKey);
    }

    private async Task TakeOverAsync()
    {
        _saveProgressAnalytics.AddClick($"start_sync_{SocialAuthProviderTypes.Custom}");
        // Null means that the text can't be a code, and the server isn't asked. "abcd-efgh jkmn"
        // is read as "ABCDEFGHJKMN", while eleven letters give null.
        var result = PlayerCode.Read(_field.Value) is { } code
            ? await _window.RunAsync(
                SocialAuthProviderTypes.Custom, cancellation => _nakamaSocialAuth.SwitchAccountByTokenIdAsync(SocialAuthProviderTypes.Custom, code, cancellation))
            : null;
        if (IsDestroyed)
            return;
        // AccountNotFoundResult arrives here if the player declined a new account. A success
        // without a switch means that the code belongs to the account already in use.
        if (result is null or AccountNotFoundResult)
            _notice.UpdateLocaleKey(_unknownKey);
        else if (result is SuccessResult and not SwitchAccountResult)
            _notice.UpdateLocaleKey(_ownKey);
    }
}
