using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.Framework.User;

namespace Orvat.HollinOfUsko.Zendesk.Impl;

/// <summary>The number by which support finds the player's game, and a button that copies it.</summary>
public sealed class SupportIdView : FrameworkBehaviour<IUser>
{
    [Inject] private IUser _user = null!;
    [Inject] private ILocalization _localization = null!;

    [Authored] private Text _text = null!;
    [Authored] private Button _button = null!;
    [Authored] private Text _buttonText = null!;
    [Authored, LocalizationKey] private string _copiedKey = "";

    protected override void OnStart()
    {
        _text.Value = _user.UserData.SupportId;
        _button.Clicked += OnButtonClick;
    }

    private void OnButtonClick()
    {
        Device.Clipboard = _text.Value;
        _buttonText.Value = _localization.GetText(_copiedKey);
    }
}
