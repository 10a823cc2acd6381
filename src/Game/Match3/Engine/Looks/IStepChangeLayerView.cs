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
