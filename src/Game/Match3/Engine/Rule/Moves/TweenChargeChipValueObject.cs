/*
 * Passes reads and writes of Duration on to an authored duration reference, so it stores no
 * duration itself.
 */
using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>How long a chip is charged.</summary>
public sealed class TweenChargeChipValueObject : ValueObject
{
    [Authored] private DurationReference _duration = null!;

    public Duration Duration
    {
        get => _duration.Duration;
        set => _duration.Duration = value;
    }
}
