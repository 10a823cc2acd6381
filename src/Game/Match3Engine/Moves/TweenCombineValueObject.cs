using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>How long a chip flies into a combination, and where to.</summary>
public sealed class TweenCombineValueObject : ValueObject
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
