using Engine.Reactive;
using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.Framework.OrvatTween;
using R3;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Says what the chosen booster does, and where it can do nothing.</summary>
public sealed class ChosenBoosterHint : FrameworkBehaviour<Match3SceneSubmodule>
{
    [Inject] private Match3SceneSubmodule _match3 = null!;
    [Inject] private ICommonMatch3Config _commonMatch3Config = null!;
    [Inject] private ITokens _tokens = null!;
    [Inject] private ILocalization _localization = null!;
    [Inject] private ISound _sound = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Text _name = null!;
    [Authored] private Text _description = null!;
    [Authored, LocalizationKey] private string _refusalKey = "";
    [Authored] private ISoundData? _refusalSound = null;

    /// <summary>Moves the icon.</summary>
    [Authored] private ITweenSequenceData? _refusalTween = null;

    protected override void OnStart()
    {
        _match3.SelectedBoosterId.Subscribe(Show).AddTo(this);
        _match3.OnBoosterRefused += Refuse;
    }

    protected override void OnDestroy() => _match3.OnBoosterRefused -= Refuse;

    private void Show(int boosterId)
    {
        if (_commonMatch3Config.GetBoosterConfig(boosterId) is not BoosterConfigWithToken config || _tokens.GetTokenById(config.TokenId) is not { } token)
            return;
        _icon.Sprite = token.Icon;
        _name.Value = _localization.GetText(token.Name);
        _description.Value = _localization.GetText(token.Description);
    }

    private void Refuse()
    {
        _description.Value = _localization.GetText(_refusalKey);
        _sound.PlaySound(_refusalSound);
        _refusalTween?.CreateTweenSequence(_icon.Transform).Play(0);
    }
}
