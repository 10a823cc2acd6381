/*
 * Gives a swap tween its duration and target. Both setters write into the authored reference
 * objects, so whoever shares such an object sees the change.
 */
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>How long a swapped chip flies, and where to.</summary>
public sealed class TweenSwapValueObject : ValueObject
{
    [Authored] private DurationReference _duration = null!;
    [Authored] private ValueReference<Vector3> _to = null!;

    public Duration Duration
    {
        get => _duration.Duration;
        set => _duration.Duration = value;
    }

    public Vector3 To
    {
        get => _to.Value;
        set => _to.Value = value;
    }
}
