/*
 * Shows and hides a part by tween sequences and runs an idle one while it is shown. The fields
 * _showingTween and _hidingTween are the shared state: Show and Hide each stop and clear the
 * other's tween before starting their own, and the call that awaited the stopped tween then
 * returns without touching anything. The instant methods end a wait by clearing both fields,
 * DisableView by raising a flag.
 */
using Orvat.Framework.OrvatTween;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A part that moves by tween animations, which leave it in its shown or hidden pose however they end.</summary>
public sealed class AnimatedTweenView : IAnimatedView
{
    [Authored] private ITweenSequenceData? _onShowAnimation = null;
    [Authored] private ITweenSequenceData? _onIdleAnimation = null;
    [Authored] private ITweenSequenceData? _onHideAnimation = null;
    [Authored] private Transform _transform = null!;
    [Authored] private bool _isIdleAnimationLooped = false;

    private ITweenSequence? _showingTween;
    private ITweenSequence? _hidingTween;
    private ITweenSequence? _idleTween;
    private bool _isGuarded;
    private bool _isCancelled;

    private ITweenSequence? Running => _showingTween ?? _hidingTween;

    public ITweenSequenceData? OnHideTweenSequenceData => _onHideAnimation;

    public async ValueTask Show()
    {
        if (_onShowAnimation is not null && _showingTween is null)
        {
            GuardTarget();
            // The argument is evaluated before the field is assigned: a running hide tween is
            // stopped and cleared, and only then is true passed on.
            var tween = _showingTween = _onShowAnimation.CreateTweenSequence(_transform, isTakingOver: StopTween(ref _hidingTween)).Play(0);
            await WaitWhilePlaying(tween);
            // True if Hide has put its own tween in place. After InstantShow both fields are null,
            // which doesn't count as replaced, so the idle animation still starts.
            if (IsReplaced(tween))
                return;
            // After DisableView the tween is still held but unfinished, so it is brought to its
            // end here.
            _showingTween?.GoToEnd();
        }
        _showingTween = _hidingTween = null;
        StartIdleAnimation();
    }

    public async ValueTask Hide()
    {
        StopIdleAnimation();
        if (_onHideAnimation is not null && _hidingTween is null)
        {
            GuardTarget();
            var tween = _hidingTween = _onHideAnimation.CreateTweenSequence(_transform, isTakingOver: StopTween(ref _showingTween)).Play(0);
            await WaitWhilePlaying(tween);
            if (IsReplaced(tween))
                return;
            _hidingTween?.Stop();
        }
        _showingTween = _hidingTween = null;
    }

    public void InstantShow()
    {
        // The fields are cleared only after the jump, which needs them. Running then differs from
        // the awaited tween, and that ends the wait.
        Jump(_showingTween, _hidingTween, _onShowAnimation);
        _showingTween = _hidingTween = null;
    }

    public void InstantHide()
    {
        Jump(_hidingTween, _showingTween, _onHideAnimation);
        _showingTween = _hidingTween = null;
    }

    /// <summary>
    /// Works only on a wait under way, as the next WaitWhilePlaying resets the flag.
    /// </summary>
    public void DisableView() => _isCancelled = true;

    private void Jump(ITweenSequence? wanted, ITweenSequence? other, ITweenSequenceData? animation)
    {
        // A wanted tween already running is pushed to its end. Otherwise the opposite one is
        // stopped and a new sequence is made just to jump to its end; without an animation nothing
        // more happens.
        if (wanted is not null)
        {
            wanted.GoToEnd();
            return;
        }
        other?.Stop();
        animation?.CreateTweenSequence(_transform).GoToEnd();
    }

    /// <summary>Answers whether there was one.</summary>
    private static bool StopTween(ref ITweenSequence? tween)
    {
        if (tween is null)
            return false;
        tween.Stop();
        tween = null;
        return true;
    }

    private ValueTask WaitWhilePlaying(ITweenSequence tween)
    {
        _isCancelled = false;
        return Wait.Until(() => _isCancelled || Running != tween || tween.IsComplete());
    }

    /// <summary>Who was called off by the opposite call leaves everything to it.</summary>
    private bool IsReplaced(ITweenSequence tween) => Running is { } running && running != tween;

    private void StartIdleAnimation()
    {
        // The transform may have been destroyed while Show was waiting.
        if (_onIdleAnimation is null || _transform.IsDestroyed)
            return;
        _idleTween?.Stop();
        _idleTween = _onIdleAnimation.CreateTweenSequence(_transform);
        if (_isIdleAnimationLooped)
            _idleTween.SetLoops(-1);
        _idleTween.Play(0);
    }

    private void StopIdleAnimation()
    {
        // Jumps to the end first, so that hiding doesn't set out from the middle of an idle
        // movement.
        _idleTween?.GoToEnd().Stop();
        _idleTween = null;
    }

    private void GuardTarget()
    {
        // Subscribes once per view, or each Show and Hide would add another handler.
        if (_isGuarded)
            return;
        _isGuarded = true;
        _transform.Destroyed += () =>
        {
            _idleTween?.Stop();
            _showingTween?.Stop();
            _hidingTween?.Stop();
            // Running becomes null, which releases a waiting Show or Hide.
            _idleTween = _showingTween = _hidingTween = null;
        };
    }
}
