using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween.Impl;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Presents a booster that the player has just come by.</summary>
public sealed class NewBoosterWindow : FrameworkBehaviour<IMatch3Module>, IDataConsumer
{
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILocalization _localization = null!;
    [Authored] private Image _icon = null!;
    [Authored] private string _countInfoFormat = "x{0}";
    [Authored] private Text _title = null!;
    [Authored] private Text _count = null!;
    [Authored] private Text _name = null!;
    [Authored] private Text _description = null!;
    [Authored] private Button? _continueButton = null;
    [Authored] private Button? _closeButton = null;
    [Authored] private TweenPlayer? _presentation = null;

    public void SetData(IDataProvider? dataProvider)
    {
        if (dataProvider?.GetData<IToken>() is { } token)
            SetData(token);
    }

    public void SetData(IToken token)
    {
        _icon.Sprite = token.Icon;
        _icon.KeepsAspect = true;
        _count.Value = string.Format(_countInfoFormat, _tokens.GetTokenBalanceItem(token.Id).DefaultAmount);
        _title.Value = _localization.GetText(token.UnlockText);
        _name.Value = _localization.GetText(token.Name);
        _description.Value = _localization.GetText(token.Description);
    }

    /// <summary>Once more, now that nothing covers it.</summary>
    public void PresentAgain()
    {
        _presentation?.Stop();
        _presentation?.Play();
    }

    protected override void OnEnable()
    {
        if (_continueButton is not null)
            _continueButton.Clicked += Hide;
        if (_closeButton is not null)
            _closeButton.Clicked += Hide;
    }

    protected override void OnDisable()
    {
        if (_continueButton is not null)
            _continueButton.Clicked -= Hide;
        if (_closeButton is not null)
            _closeButton.Clicked -= Hide;
    }

    private void Hide()
    {
        if (GetComponent<IInitializableView>() is { State.CurrentValue: ViewState.Visible } view)
            view.Hide();
    }
}
