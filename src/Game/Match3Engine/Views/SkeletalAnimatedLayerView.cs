namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>The view of a layer that is several animated figures, which play together.</summary>
public class SkeletalAnimatedLayerView : StepChangeLayerView, ISkeletalStepView
{
    [Authored] private AnimationContainer[] _animations = [];

    public AnimationContainer[] Animations => _animations;

    public virtual bool IsDestroyAnimationPlayed { get; private set; }

    public virtual void OnViewCreate(Action? onComplete) => throw new NotImplementedException();

    public virtual void OnViewIdle(Action? onComplete) => throw new NotImplementedException();

    public virtual void OnViewClick(Action? onComplete) => throw new NotImplementedException();

    public virtual void OnViewLayerHit(float forceDuration, Action? onComplete) => throw new NotImplementedException();

    public virtual void OnViewLayerDestroy(Action? onComplete) => throw new NotImplementedException();

    public virtual void OnViewLayerGlitting(Action? onComplete) => throw new NotImplementedException();

    public virtual void OnViewLayerHintIdle(Action? onComplete, bool isLoop) => throw new NotImplementedException();

    public virtual void Stop() => throw new NotImplementedException();

    public virtual bool IsAnimationPlayed(AnimationType type) => throw new NotImplementedException();
}
