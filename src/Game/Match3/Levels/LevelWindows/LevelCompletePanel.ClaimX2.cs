using Engine.UI;
using Orvat.DeveVudodad.Ads;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Doubles what the level brought, for a look at the notice board. The panel waits for the player's answer, but only if there is one to be had.</summary>
public sealed partial class LevelCompletePanel
{
    private const string AdRewardX2 = "ad_reward_x2";

    /// <summary>Whoever taps sooner hasn't seen the offer, and only wants to go on.</summary>
    private const float SecondsToSeeOffer = 0.5f;

    [Inject(Optional = true)] private IClaimX2Placement? _claimX2 = null;
    [Inject(Optional = true)] private ILevelRewardDoublingService? _doubling = null;

    [Authored] private Button? _claimX2Button = null;
    [Authored] private BubbleHint? _noAdHint = null;
    [Authored] private ITweenSequenceData? _doubledRewardTween = null;

    /// <summary>How the amount is written once it is doubled.</summary>
    [Authored] private TextStyle? _doubledFontMaterial = null;

    private ITransaction? _doubledReward;
    private bool _isDoublingAvailable;

    /// <summary>While there is an ad, or a look for one.</summary>
    private bool _isDoublingUndecided;

    /// <summary>Told whether there is an ad for it.</summary>
    public event Action<bool>? OnClaimX2Offered;

    public event Action? OnClaimX2ButtonClicked;

    public event Action? OnClaimX2AdFailed;

    public event Action? OnClaimX2RewardDoubled;

    /// <summary>Ties the ad to what is told of it.</summary>
    public Guid AdSessionId { get; } = Guid.NewGuid();

    private bool CanOfferDoubling => _claimX2Button is not null && _match3Module.CanGetGuaranteeCrystalsAward && _claimX2?.CanOffer() == true;

    private async Task OfferDoubling()
    {
        _isDoublingUndecided = true;
        try
        {
            _isDoublingAvailable = await _claimX2!.IsAvailableAsync(DestroyToken);
            await Wait.Until(() => View.State.CurrentValue == ViewState.Visible, DestroyToken);
        }
        finally
        {
            _isDoublingUndecided = false;
            if (!_isDoublingAvailable && !IsDestroyed)
                GiveRewardSoon();
        }
        OnClaimX2Offered?.Invoke(_isDoublingAvailable);
        var offeredAt = GameTime.Scaled.Now;
        _claimX2Button!.Clicked += () =>
        {
            if (GameTime.Scaled.Now < offeredAt + SecondsToSeeOffer)
                Hurry();
            else
                Double().Forget();
        };
        _claimX2Button.SceneObject.SetActive(true);
    }

    private async Task Double()
    {
        OnClaimX2ButtonClicked?.Invoke();
        if (!_isDoublingAvailable)
        {
            _noAdHint?.ShowBubbleHintManually();
            return;
        }
        if (_isRewardGiven || _isDoublingUndecided)
            return;
        _isDoublingUndecided = true;
        _claimX2Button!.Interactable = false;
        var outcome = AdViewOutcome.Failed;
        try
        {
            outcome = await _claimX2!.ShowAsync(DestroyToken, AdSessionId);
        }
        finally
        {
            _isDoublingUndecided = false;
        }
        if (IsDestroyed)
            return;
        _claimX2Button.Interactable = true;
        if (outcome == AdViewOutcome.Success)
        {
            await ShowDoubledReward();
        }
        else if (outcome == AdViewOutcome.Failed)
        {
            OnClaimX2AdFailed?.Invoke();
            _noAdHint?.ShowBubbleHintManually();
        }
    }

    private async Task ShowDoubledReward()
    {
        PayDoubled();
        OnClaimX2RewardDoubled?.Invoke();
        _claimX2Button!.SceneObject.SetActive(false);
        _crystalAmountText.Value = $"+{2 * _result.RewardTransaction.Value}";
        _crystalAmountText.Style = _doubledFontMaterial ?? _crystalAmountText.Style;
        if (_doubledRewardTween is not null)
            await _doubledRewardTween.PlayAsync(_crystalObject.Transform);
        if (!IsDestroyed)
            GiveReward();
    }

    /// <summary>Once, and also if the panel went while the ad was seen.</summary>
    private ITransaction? PayDoubled()
    {
        if (_doubling is not { IsLevelRewardDoubled: true })
            return null;
        _doubling.ApplyLevelRewardDoublingBonus();
        return _doubledReward ??= _tokens.CreateTransaction(
            _result.RewardTransaction.TokenId, _result.RewardTransaction.Value, _result.RewardFrom, fromDetails: AdRewardX2);
    }
}
