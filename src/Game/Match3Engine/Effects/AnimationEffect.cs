/*
 * Narrows the base effect to one named animation and overrides the launch, completion, stop, logic
 * and kill steps around it.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect that plays one animation.</summary>
public class AnimationEffect : IEffect, IAnimated
{
    public override void Initialize() => throw new NotImplementedException();

    public override void Launch() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    public override void Stop() => throw new NotImplementedException();

    /// <summary>
    /// The method is not virtual, so a subclass such as ScoreEffect reports the same single name.
    /// </summary>
    public IEnumerable<string> GetAnimationNames() => [ContentAnimator.EFFECT];

    protected override void Logic() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
