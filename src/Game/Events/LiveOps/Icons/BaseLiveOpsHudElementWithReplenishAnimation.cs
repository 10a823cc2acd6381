using Engine.UI;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>
/// An icon that shows what a won level has brought: it flies home from the middle of the screen, while a hint tells what every such level brings, and
/// what it became when something multiplied it. Then the progress moves. Broken off, it comes again.
/// </summary>
public abstract class BaseLiveOpsHudElementWithReplenishAnimation : LiveOpsActionView, IHudElementWithReplenishAnimation
{
    [Authored] private string _analyticsFromData = "";
    [Authored] private float _delayBeforeShowReplenish = 0;

    /// <summary>What was earned, on its way.</summary>
    [Authored] private SceneObject? _addTokensObject = null;
    [Authored] private ITweenSequenceData? _moveTokensTween = null;
    [Authored] private ITweenSequenceData? _catchTokensTween = null;
    [Authored] private SceneObject? _hintTextView = null;
    [Authored] private Text? _hintAddText = null;
    [Authored] private ITweenSequenceData? _showTextTween = null;
    [Authored] private ITweenSequenceData? _rewardTextTween = null;

    /// <summary>For a number that grew.</summary>
    [Authored] private TextStyle? _rewardTextStyle = null;
    [Authored] private SceneObject? _rewardVfx = null;
    [Authored] private ITweenSequenceData? _moveTextTween = null;

    /// <summary>How long each of the two numbers can be read.</summary>
    [Authored] private float _delayBetweenShowAndMoveTweens = 0.1f;

    private CancellationTokenSource? _animation;
    private TextStyle? _usualTextStyle;

    protected override OfferWindowAnalyticsData AnalyticsData => base.AnalyticsData with { From = _analyticsFromData, TargetType = null };

    public abstract bool NeedShowReplenishAnimation();

    public void PlayReplenishAnimation()
    {
        if (IsDestroyed || !NeedShowReplenishAnimation())
            return;
        StopReplenishAnimation();
        _animation = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        PlayReplenishAnimationAsync(_animation.Token).Quietly().Forget();
    }

    public override void OnContainerViewStateChanged(ViewState state)
    {
        if (state == ViewState.Hiding)
            StopReplenishAnimation();
    }

    /// <summary>What was earned and not shown yet.</summary>
    protected abstract int GetReplenishAmount();

    /// <summary>The same as if nothing had multiplied it.</summary>
    protected abstract int DefaultTokensAmount();

    protected abstract void ResetReplenishData();

    protected virtual void PlaySoundEffect()
    {
    }

    protected virtual Task UpdateProgressBarAsync(int addProgress, CancellationToken cancellation) => Task.CompletedTask;

    protected override void OnDestroy() => StopReplenishAnimation();

    private async ValueTask PlayReplenishAnimationAsync(CancellationToken cancellation)
    {
        await Wait.Seconds(_delayBeforeShowReplenish, cancellation: cancellation);
        var amount = GetReplenishAmount();
        if (amount > 0)
            await ShowTokensAddAsync(amount, cancellation);
        cancellation.ThrowIfCancellationRequested();
        ResetReplenishData();
        await UpdateProgressBarAsync(amount, cancellation);
        Notifier.UpdateView();
    }

    private async ValueTask ShowTokensAddAsync(int amount, CancellationToken cancellation)
    {
        await ShowTokensReplenishAsync(cancellation);
        PlaySoundEffect();
        await ShowTextReplenishAsync(amount, cancellation);
    }

    private async ValueTask ShowTokensReplenishAsync(CancellationToken cancellation)
    {
        if (_addTokensObject is null || _moveTokensTween is null)
            return;
        await _moveTokensTween.FlyFromMiddleAsync(_addTokensObject, Transform, cancellation);
        _catchTokensTween?.CreateTweenSequence(Body).Play(0);
    }

    private async ValueTask ShowTextReplenishAsync(int amount, CancellationToken cancellation)
    {
        if (_hintTextView is null || _hintAddText is null)
            return;
        // There may have been no room for more.
        var usualAmount = Math.Min(DefaultTokensAmount(), amount);
        _usualTextStyle ??= _hintAddText.Style;
        _hintAddText.Style = _usualTextStyle;
        _hintAddText.Value = $"+{usualAmount}";
        _hintTextView.SetActive(true);
        await PlayAsync(_showTextTween, cancellation);
        await Wait.Seconds(_delayBetweenShowAndMoveTweens, cancellation: cancellation);
        if (amount > usualAmount)
        {
            _hintAddText.Value = $"+{amount}";
            _hintAddText.Style = _rewardTextStyle ?? _usualTextStyle;
            _rewardVfx?.SetActive(true);
            await PlayAsync(_rewardTextTween, cancellation);
            await Wait.Seconds(_delayBetweenShowAndMoveTweens, cancellation: cancellation);
        }
        await PlayAsync(_moveTextTween, cancellation);
        HideHint();
    }

    private async ValueTask PlayAsync(ITweenSequenceData? tween, CancellationToken cancellation)
    {
        if (tween is not null)
            await tween.PlayAsync(_hintTextView!.Transform, cancellation);
        cancellation.ThrowIfCancellationRequested();
    }

    private void StopReplenishAnimation()
    {
        _animation?.Cancel();
        _animation?.Dispose();
        _animation = null;
        _addTokensObject?.SetActive(false);
        HideHint();
    }

    private void HideHint()
    {
        _hintTextView?.SetActive(false);
        _rewardVfx?.SetActive(false);
    }
}
