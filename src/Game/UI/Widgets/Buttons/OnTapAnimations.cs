using Engine.Animation;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

public sealed class OnTapAnimationBySkeleton : BaseOnTapAnimationComponent<SkeletonGraphic>
{
    [Authored] private string _tapAnimationName = "";

    protected override void OnTapAnimation() => AnimatedObject?.Skeleton.Play(_tapAnimationName);
}

public sealed class OnTapAnimationByStateMachine : BaseOnTapAnimationComponent<Animator>
{
    [Authored] private string _tapTriggerName = "Tap";

    protected override void OnTapAnimation() => AnimatedObject?.SetTrigger(_tapTriggerName);
}
