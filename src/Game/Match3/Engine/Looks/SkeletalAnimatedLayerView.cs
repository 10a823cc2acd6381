using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>The view of a layer that is several animated figures, which play together.</summary>
public class SkeletalAnimatedLayerView : StepChangeLayerView, ISkeletalStepView
{
    [Authored] private AnimationContainer[] _animations = [];
    private Action? _onComplete;

    /// <summary>Grows with every request, so that figures of a former one no longer count.</summary>
    private int _request;

    private int _runningCount;

    public AnimationContainer[] Animations => _animations;

    public virtual bool IsDestroyAnimationPlayed { get; private set; }

    public virtual void OnViewCreate(Action? onComplete) => Play(AnimationType.OnCreateAnimation, onComplete);

    public virtual void OnViewIdle(Action? onComplete) => Play(AnimationType.OnIdleAnimation, onComplete);

    public virtual void OnViewClick(Action? onComplete) => Play(AnimationType.OnClickAnimation, onComplete);

    public virtual void OnViewLayerHit(float forceDuration, Action? onComplete) =>
        Play(AnimationType.OnHitAnimation, onComplete, forceDuration: forceDuration);

    public virtual void OnViewLayerDestroy(Action? onComplete)
    {
        Play(AnimationType.OnDestroyAnimation, onComplete);
        IsDestroyAnimationPlayed = _runningCount > 0;
    }

    public virtual void OnViewLayerGlitting(Action? onComplete) => Play(AnimationType.OnGlittingAnimation, onComplete);

    public virtual void OnViewLayerHintIdle(Action? onComplete, bool isLoop) => Play(AnimationType.OnHintIdleAnimation, onComplete, isLoop);

    public virtual void Stop()
    {
        foreach (var container in _animations)
            if (container.Animation.OrNone()?.Skeleton is { } skeleton)
                Rest(skeleton);
        OnViewIdle(null);
    }

    public virtual bool IsAnimationPlayed(AnimationType type) => Array.Exists(_animations, container => container.IsAnimationPlayed(type));

    private static void Rest(Skeleton skeleton)
    {
        skeleton.Clear(0);
        skeleton.ResetPose();
    }

    /// <summary>The action of the request before runs at once, because its animations end here.</summary>
    private void Play(AnimationType type, Action? onComplete, bool isLoop = false, float forceDuration = 0)
    {
        var interrupted = _onComplete;
        _onComplete = onComplete;
        _runningCount = 0;
        IsDestroyAnimationPlayed = false;
        var request = ++_request;
        interrupted?.Invoke();
        // The action may have asked for something else already.
        if (request != _request)
            return;
        foreach (var container in _animations)
            if (container.Animation.OrNone()?.Skeleton is { } skeleton)
                Play(skeleton, container.GetAnimationNameByType(type), isLoop, forceDuration, request);
        if (_runningCount == 0)
            Complete();
    }

    private void Play(Skeleton skeleton, string name, bool isLoop, float forceDuration, int request)
    {
        if (string.IsNullOrEmpty(name))
            return;
        Rest(skeleton);
        if (skeleton.Play(name, isLoop) is not { } entry)
            return;
        _runningCount++;
        entry.Speed = forceDuration > 0 ? entry.Length / forceDuration : 1;
        entry.Completed += OnCompleted;
        skeleton.Advance(0);

        void OnCompleted(TrackEntry completed)
        {
            completed.Completed -= OnCompleted;
            if (request == _request && --_runningCount == 0)
                Complete();
        }
    }

    private void Complete()
    {
        IsDestroyAnimationPlayed = false;
        var completed = _onComplete;
        _onComplete = null;
        completed?.Invoke();
    }
}
