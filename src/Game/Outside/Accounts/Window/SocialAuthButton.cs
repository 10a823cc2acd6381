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
    [Authored, LocalizationKey] private string _signInKey = "";
    [Authored, LocalizationKey] private string _signOutKey = "";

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
