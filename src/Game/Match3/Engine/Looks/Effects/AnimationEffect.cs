using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect that plays one animation.</summary>
public class AnimationEffect : IEffect, IAnimated
{
    private Routine? _completion;

    public override void Launch()
    {
        base.Launch();
        animator?.Play(ContentAnimator.EFFECT);
    }

    public override bool IsComplete() => animator is null || !animator.IsPlaying();

    public override void Stop()
    {
        base.Stop();
        _completion?.Stop();
    }

    public IEnumerable<string> GetAnimationNames() => [ContentAnimator.EFFECT];

    protected override void Logic()
    {
        base.Logic();
        _completion?.Stop();
        _completion = Routine.Start(CompleteWhenPlayed());
    }

    private IEnumerator CompleteWhenPlayed()
    {
        while (!IsComplete())
            yield return null;
        Complete();
    }
}
