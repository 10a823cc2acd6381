using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>The view of a layer that is one animated figure.</summary>
public class StepSkeletalMultiLayerView : StepChangeLayerView, ISkeletalStepView, IDisposable
{
    [Authored] private ParticleSystemsEmittingPlayer? _idleParticleSystemsEmittingPlayer = null;
    [Authored] private AnimationContainer _animationContainer = default;
    [Authored] private bool _isMixesEnabled = false;
    [Authored] private bool _needShowDestroyAnimationAfterHitAnimation = false;

    public ParticleSystemsEmittingPlayer? IdleParticleSystemsEmittingPlayer => _idleParticleSystemsEmittingPlayer;

    public AnimationContainer AnimationContainer => _animationContainer;

    public bool IsDestroyAnimationPlayed { get; private set; }

    public bool IsIdleAnimationEnabled { get; set; }

    public bool HasCreateAnimation => !string.IsNullOrEmpty(_animationContainer.OnCreateAnimation);

    public void Init() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();

    public void OnViewCreate(Action? onComplete) => throw new NotImplementedException();

    public void OnViewIdle(Action? onComplete) => throw new NotImplementedException();

    public virtual void OnViewClick(Action? onComplete) => throw new NotImplementedException();

    public void OnViewLayerHit(Action? onComplete) => throw new NotImplementedException();

    public void OnViewLayerHit(float forceDuration, Action? onComplete) => throw new NotImplementedException();

    public void OnViewLayerDestroy(Action? onComplete) => throw new NotImplementedException();

    public void OnViewLayerGlitting(Action? onComplete) => throw new NotImplementedException();

    public void OnViewLayerHintIdle(Action? onComplete, bool isLoop) => throw new NotImplementedException();

    public virtual void OnViewLayerHitAffect(Action? onComplete) => throw new NotImplementedException();

    public void OnViewIncreaseLayer(Action? onComplete) => throw new NotImplementedException();

    public void OnViewIdleActivity(Action? onComplete) => throw new NotImplementedException();

    public void OnViewTurnOff(Action? onComplete) => throw new NotImplementedException();

    public void OnViewTurnOn(Action? onComplete) => throw new NotImplementedException();

    public void PlayAnimationByType(
        AnimationType type, Action? onComplete, bool isLoop, bool isForceDuration = false, float forceDuration = 0) =>
        throw new NotImplementedException();

    public void PlayAnimationByName(string name, Action? onComplete, bool isLoop, bool isForceDuration = false, float forceDuration = 0) =>
        throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();

    public bool IsAnimationPlayed(AnimationType type) => _animationContainer.IsAnimationPlayed(type);

    public float GetHintAnimationDuration() => _animationContainer.GetAnimationDuration(AnimationType.OnHitAnimation);

    protected void InvokeOnCompleteAndSetNewAction(Action? newOnCompleteAction) => throw new NotImplementedException();

    protected virtual void OnAnimationStateComplete(TrackEntry trackEntry) => throw new NotImplementedException();

    protected virtual void OnPoseResetToSetup()
    {
    }
}
