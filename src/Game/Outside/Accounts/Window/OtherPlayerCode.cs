using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Nakama.Impl;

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
    [Authored, LocalizationKey] private string _unknownKey = "";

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
