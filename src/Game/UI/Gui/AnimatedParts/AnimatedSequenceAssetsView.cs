/*
 * Shows and hides a part through a single timeline player that is handed the show, idle and hide
 * timelines in turn. Show awaits the show timeline and leaves the idle one running unawaited; Hide
 * awaits the hide timeline. Both first break off what is playing.
 */
using Engine.Animation;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A part whose animations take turns on one timeline player.</summary>
public sealed class AnimatedSequenceAssetsView : AnimationWait, IAnimatedView
{
    [Authored] private Timeline? _onShowAnimation = null;
    [Authored] private Timeline? _onIdleAnimation = null;
    [Authored] private Timeline? _onHideAnimation = null;
    [Authored] private TimelinePlayer _targetPlayer = null!;
    [Authored] private bool _isIdleAnimationLooped = false;

    public async ValueTask Show()
    {
        StopCurrentAnimation();
        if (_onShowAnimation is not null)
            await PlayOnce(_onShowAnimation);
        else if (_onIdleAnimation is null)
            // What the player brings itself is all there is to see.
            _targetPlayer.Play();
        // Asked after the wait, during which the player may have been destroyed.
        if (_onIdleAnimation is null || !_targetPlayer.Exists())
            return;
        _targetPlayer.IsLooped = _isIdleAnimationLooped ? true : null;
        _targetPlayer.Play(_onIdleAnimation);
    }

    public async ValueTask Hide()
    {
        StopCurrentAnimation();
        if (_onHideAnimation is not null)
            await PlayOnce(_onHideAnimation);
    }

    private void StopCurrentAnimation()
    {
        if (!_targetPlayer.IsPlaying)
            return;
        // Before Stop, so that the token ends the pending wait, not the player falling still.
        Cancel();
        _targetPlayer.Stop();
    }

    private ValueTask PlayOnce(Timeline timeline)
    {
        Cancel();
        // A looped timeline would keep playing, and the wait below would not end.
        _targetPlayer.IsLooped = false;
        _targetPlayer.Play(timeline);
        return WaitUntil(() => _targetPlayer is not { IsDestroyed: false, IsPlaying: true });
    }
}
