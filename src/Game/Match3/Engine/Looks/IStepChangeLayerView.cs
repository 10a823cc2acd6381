using Engine.Animation;
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items;

/// <summary>The look of one layer of a content.</summary>
public interface IStepChangeLayerView
{
    SceneObject? Container { get; }

    ITweenSequenceData? BlowTween { get; }

    IEffect? EffectCreateTemplate { get; }

    IEffect? EffectTapTemplate { get; }

    IEffect? EffectHitTemplate { get; }

    IEffect? EffectDestroyingTemplate { get; }

    bool IsDestroyingEffectAttachedToViewTransform { get; }

    AnimationClip? DestroyAnimationClip { get; }

    void PlayDestroyInAnimator(BaseContentAnimator animator);

    void PlayDestroyEffect(Content content, BaseContentAnimator? animator, Transform? viewRoot, Transform? defaultDestroyEffectTransform);
}

/// <summary>A view that plays a figure's animations. Actions may be missing; they run once the animation is over.</summary>
public interface ISkeletalStepView
{
    bool IsDestroyAnimationPlayed { get; }

    void OnViewCreate(Action? onComplete);

    void OnViewIdle(Action? onComplete);

    void OnViewClick(Action? onComplete);

    /// <summary>Lasts exactly the given time.</summary>
    void OnViewLayerHit(float forceDuration, Action? onComplete);

    void OnViewLayerDestroy(Action? onComplete);

    void OnViewLayerGlitting(Action? onComplete);

    void OnViewLayerHintIdle(Action? onComplete, bool isLoop);

    void Stop();

    bool IsAnimationPlayed(AnimationType type);
}
