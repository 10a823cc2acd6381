using Engine.Animation;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

public sealed class OnTapAnimationBySkeleton : BaseOnTapAnimationComponent<SkeletonGraphic>
{
    [Authored] private string _tapAnimationName = "";

    protected override void OnTapAnimation() => AnimatedObject?.Skeleton.Play(_tapAnimationName);
}
