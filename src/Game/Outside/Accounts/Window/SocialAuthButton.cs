using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>Signs the player in with one of the providers, or out again.</summary>
public sealed class SocialAuthButton : FrameworkBehaviour<ILocalization>
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private INakamaSocialAuth _nakamaSocialAuth = null!;

    [Authored] private SaveProgressWindow _window = null!;
    [Authored] private DlgSaveProgressAnalyticsComponent _saveProgressAnalytics = null!;
    [Authored] private SocialAuthProviderTypes _type = SocialAuthProviderTypes.Custom;
    [Authored] private Button _button = null!;
    [Authored] private Text _text = null!;
    [Authored] private string _signInKey = "";
    [Authored] private string _signOutKey = "";

    protected override void OnWake()
    {
        base.OnWake();
        SceneObject.SetActive(_nakamaSocialAuth.IsSupportedByType(_type), "this build has no such provider");
        _button.Clicked += OnClick;
        _window.Updated += ShowStatus;
        ShowStatus();
    }

    private void ShowStatus() => _text.Value = _localization.GetText(_nakamaSocialAuth.IsLoggedInByType(_type) ? _signOutKey : _signInKey);

    private void OnClick()
    {
        var isLoggedIn = _nakamaSocialAuth.IsLoggedInByType(_type);
        _saveProgressAnalytics.AddClick(isLoggedIn ? $"sign_out_{_type}" : $"start_sync_{_type}");
        _window.RunAsync(
            _type, cancellation => isLoggedIn ? _nakamaSocialAuth.LogoutByTypeAsync(_type, cancellation) : _nakamaSocialAuth.LoginByTypeAsync(_type, cancellation)).Forget();
    }
}

/// <summary>The player's own code, once they have asked for it.</summary>
public sealed class PlayerCodeView : FrameworkBehaviour<PlayerCode>
{
    [Inject] private PlayerCode _code = null!;
    [Inject] private INakamaSocialAuth _nakamaSocialAuth = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private SaveProgressWindow _window = null!;
    [Authored] private SceneObject _card = null!;
    [Authored] private SceneObject _introduction = null!;
    [Authored] private Text _text = null!;
    [Authored] private Button _copyButton = null!;
    [Authored] private Text _copyText = null!;
    [Authored] private string _copiedKey = "";

    protected override void OnWake()
    {
        base.OnWake();
        _copyButton.Clicked += Copy;
        _window.Updated += ShowCode;
        ShowCode();
    }

    private void ShowCode()
    {
        var isShown = _nakamaSocialAuth.IsLoggedInByType(SocialAuthProviderTypes.Custom);
        _card.SetActive(isShown);
        _introduction.SetActive(!isShown);
        _text.Value = isShown ? PlayerCode.Format(_code.Value) : "";
    }

    private void Copy()
    {
        Device.Clipboard = _text.Value;
        _copyText.Value = _localization.GetText(_copiedKey);
    }
}

/// <summary>Takes a code from another computer, whose game goes on here.</summary>
public sealed class OtherPlayerCode : FrameworkBehaviour<INakamaSocialAuth>
{
    [Inject] private INakamaSocialAuth _nakamaSocialAuth = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private SaveProgressWindow _window = null!;
    [Authored] private DlgSaveProgressAnalyticsComponent _saveProgressAnalytics = null!;
    [Authored] private TextField _field = null!;
    [Authored] private Button _button = null!;
    [Authored] private Text _notice = null!;
    [Authored] private string _unknownKey = "";

    protected override void OnWake()
    {
        base.OnWake();
        _button.Clicked += () => TakeOverAsync().Forget();
    }

    private async Task TakeOverAsync()
    {
        _saveProgressAnalytics.AddClick($"start_sync_{SocialAuthProviderTypes.Custom}");
        var isKnown = PlayerCode.Read(_field.Value) is { } code
            && await _window.RunAsync(
                SocialAuthProviderTypes.Custom,
                cancellation => _nakamaSocialAuth.SwitchAccountByTokenIdAsync(SocialAuthProviderTypes.Custom, code, cancellation)) is not AccountNotFoundResult;
        if (!isKnown && !IsDestroyed)
            _notice.Value = _localization.GetText(_unknownKey);
    }
}
