using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>The view of a layer that is one animated figure.</summary>
public class StepSkeletalMultiLayerView : StepChangeLayerView, ISkeletalStepView, IDisposable
{
    private const float MixDuration = 0.2f;

    [Authored] private ParticleSystemsEmittingPlayer? _idleParticleSystemsEmittingPlayer = null;
    [Authored] private AnimationContainer _animationContainer = default;
    [Authored] private bool _isMixesEnabled = false;
    [Authored] private bool _needShowDestroyAnimationAfterHitAnimation = false;
    private bool _isIdleAnimationPlayed;
    private bool _isListening;
    private Action? _onComplete;

    public ParticleSystemsEmittingPlayer? IdleParticleSystemsEmittingPlayer => _idleParticleSystemsEmittingPlayer;

    public AnimationContainer AnimationContainer => _animationContainer;

    public bool IsDestroyAnimationPlayed { get; private set; }

    public bool IsIdleAnimationEnabled { get; set; }

    public bool HasCreateAnimation => !string.IsNullOrEmpty(_animationContainer.OnCreateAnimation);

    private Skeleton? Skeleton => _animationContainer.Animation.OrNone()?.Skeleton;

    public void Init()
    {
        _onComplete = null;
        IsDestroyAnimationPlayed = false;
    }

    public void Dispose()
    {
        if (Skeleton is not { } skeleton)
            return;
        skeleton.Completed -= OnAnimationStateComplete;
        _isListening = false;
        _onComplete = null;
    }

    public void OnViewCreate(Action? onComplete) => Play(_animationContainer.OnCreateAnimation, onComplete);

    /// <summary>Does nothing, not even call the action, while idling is switched off.</summary>
    public void OnViewIdle(Action? onComplete)
    {
        if (IsIdleAnimationEnabled)
            Play(_animationContainer.OnIdleAnimation, onComplete, isLoop: true, isIdle: true);
    }

    public virtual void OnViewClick(Action? onComplete) => Play(_animationContainer.OnClickAnimation, onComplete);

    public void OnViewLayerHit(Action? onComplete) => Play(_animationContainer.OnHitAnimation, onComplete);

    public void OnViewLayerHit(float forceDuration, Action? onComplete) =>
        Play(_animationContainer.OnHitAnimation, onComplete, forceDuration: forceDuration);

    public void OnViewLayerDestroy(Action? onComplete)
    {
        if (IsDestroyAnimationPlayed)
            _onComplete += onComplete;
        else
            IsDestroyAnimationPlayed = Play(_animationContainer.OnDestroyAnimation, onComplete);
    }

    public void OnViewLayerGlitting(Action? onComplete) => Play(_animationContainer.OnGlittingAnimation, onComplete);

    public void OnViewLayerHintIdle(Action? onComplete, bool isLoop) =>
        Play(_animationContainer.OnHintIdleAnimation, onComplete, isLoop, isIdle: true);

    public virtual void OnViewLayerHitAffect(Action? onComplete) => Play(_animationContainer.OnHitAffectAnimation, onComplete);

    public void OnViewIncreaseLayer(Action? onComplete) => Play(_animationContainer.OnViewIncreaseLayerAnimation, onComplete);

    public void OnViewIdleActivity(Action? onComplete) => Play(_animationContainer.OnIdleActivityAnimation, onComplete);

    public void OnViewTurnOff(Action? onComplete) => Play(_animationContainer.OnTurnOffAnimation, onComplete);

    public void OnViewTurnOn(Action? onComplete) => Play(_animationContainer.OnTurnOnAnimation, onComplete);

    public void PlayAnimationByType(
        AnimationType type, Action? onComplete, bool isLoop, bool isForceDuration = false, float forceDuration = 0) =>
        PlayAnimationByName(_animationContainer.GetAnimationNameByType(type), onComplete, isLoop, isForceDuration, forceDuration);

    public void PlayAnimationByName(string name, Action? onComplete, bool isLoop, bool isForceDuration = false, float forceDuration = 0) =>
        Play(name, onComplete, isLoop, name == _animationContainer.OnIdleAnimation, isForceDuration ? forceDuration : 0);

    public void Stop()
    {
        if (Skeleton is not { } skeleton)
            return;
        ResetPose(skeleton);
        IsDestroyAnimationPlayed = false;
        OnViewIdle(null);
    }

    /// <summary>A figure that has fallen to pieces, maybe in an earlier game, stays so until it gets its first pose again.</summary>
    public void Mend()
    {
        if (Skeleton?.Current() is not { } last || last.Animation.Name != _animationContainer.OnDestroyAnimation)
            return;
        Init();
        Stop();
    }

    public bool IsAnimationPlayed(AnimationType type) => _animationContainer.IsAnimationPlayed(type);

    public float GetHintAnimationDuration() => _animationContainer.GetAnimationDuration(AnimationType.OnHitAnimation);

    protected void InvokeOnCompleteAndSetNewAction(Action? newOnCompleteAction)
    {
        var interrupted = _onComplete;
        _onComplete = newOnCompleteAction;
        interrupted?.Invoke();
    }

    protected virtual void OnAnimationStateComplete(TrackEntry trackEntry)
    {
        if (trackEntry.IsLooped)
            return;
        IsDestroyAnimationPlayed = false;
        InvokeOnCompleteAndSetNewAction(null);
        // The action may have begun something new.
        if (Skeleton?.Current() != trackEntry)
            return;
        if (_needShowDestroyAnimationAfterHitAnimation && trackEntry.Animation.Name == _animationContainer.OnHitAnimation)
            OnViewLayerDestroy(null);
        else
            OnViewIdle(null);
    }

    protected virtual void OnPoseResetToSetup()
    {
    }

    /// <summary>Plays an animation in place of the present one, whose action runs first. False when there is nothing to play.</summary>
    private bool Play(string name, Action? onComplete, bool isLoop = false, bool isIdle = false, float forceDuration = 0)
    {
        if (Skeleton is not { } skeleton)
        {
            onComplete?.Invoke();
            return false;
        }
        InvokeOnCompleteAndSetNewAction(onComplete);
        // What has fallen to pieces would stand there whole again, with nothing to play.
        if (!_isMixesEnabled && !_isIdleAnimationPlayed && skeleton.Data.Find(name) is not null)
            ResetPose(skeleton);
        if (skeleton.Play(name, isLoop, mixDuration: _isMixesEnabled ? MixDuration : 0) is not { } entry)
        {
            InvokeOnCompleteAndSetNewAction(null);
            return false;
        }
        if (!_isListening)
            skeleton.Completed += OnAnimationStateComplete;
        _isListening = true;
        _isIdleAnimationPlayed = isIdle;
        entry.Speed = forceDuration > 0 ? entry.Length / forceDuration : 1;
        skeleton.Advance(0);
        return true;
    }

    private void ResetPose(Skeleton skeleton)
    {
        skeleton.Clear(0);
        skeleton.ResetPose();
        OnPoseResetToSetup();
    }
}
