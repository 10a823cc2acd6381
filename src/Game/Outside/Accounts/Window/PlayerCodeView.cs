/*
 * Shows the player's code while they are signed in with it, and the introduction otherwise. It
 * decides when it wakes and again whenever the window says that a wish has ended.
 */
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Nakama.Impl;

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
    [Authored, LocalizationKey] private string _copiedKey = "";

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
        // The code is read only when it is to be shown, because reading PlayerCode.Value can draw
        // and keep a new one.
        _text.Value = isShown ? PlayerCode.Format(_code.Value) : "";
    }

    private void Copy()
    {
        // The copy has spaces between its groups, as in "ABCD EFGH JKMN"; PlayerCode.Read drops
        // them on the other computer.
        Device.Clipboard = _text.Value;
        _copyText.Value = _localization.GetText(_copiedKey);
    }
}
