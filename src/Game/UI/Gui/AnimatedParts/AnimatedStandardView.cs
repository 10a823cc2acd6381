using Engine.Animation;

namespace Orvat.Framework.Gui.Impl;

/// <summary>A part that moves by clips.</summary>
public sealed class AnimatedStandardView : AnimationWait, IAnimatedView
{
    [Authored] private AnimationClip? _onShowAnimation = null;
    [Authored] private AnimationClip? _onIdleAnimation = null;
    [Authored] private AnimationClip? _onHideAnimation = null;
    [Authored] private ClipPlayer _targetAnimation = null!;

    public async ValueTask Show()
    {
        if (_onShowAnimation is not null)
        {
            Play(_onShowAnimation);
            await WaitUntil(IsOver);
        }
        if (_onIdleAnimation is not null && _targetAnimation.Exists())
            Play(_onIdleAnimation);
    }

    public async ValueTask Hide()
    {
        // Who leaves early must not be called back to rest.
        Cancel();
        if (_targetAnimation.IsPlaying)
            _targetAnimation.Sample(_targetAnimation.Default, 0);
        if (_onHideAnimation is not null)
            Play(_onHideAnimation);
        await WaitUntil(IsOver);
    }

    private void Play(AnimationClip clip)
    {
        _targetAnimation.Clips[clip.Id] = clip;
        _targetAnimation.Default = clip.Id;
        _targetAnimation.Play();
    }

    /// <summary>What is switched off doesn't move, and nobody may wait for it.</summary>
    private bool IsOver() => _targetAnimation is not { IsDestroyed: false, IsPlaying: true, SceneObject.IsActive: true };
}
