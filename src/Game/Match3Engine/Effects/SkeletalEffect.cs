/*
 * Binds an effect to one skeleton renderer and one animation name, both authored, and overrides
 * launch, completion and kill. The renderer may be null until one is assigned.
 */
using Engine.Animation;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect that is one animation of a figure.</summary>
public class SkeletalEffect : IEffect
{
    [Authored] private SkeletonRenderer? _skeletonAnimation = null;
    [Authored] private string _animationName = "";

    public override void Launch() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
