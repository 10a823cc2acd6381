using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>How long an animation takes.</summary>
public class DurationValueObject : ValueObject
{
    [Authored] private DurationReference _duration = null!;

    public Duration Duration
    {
        get => _duration.Duration;
        set => _duration.Duration = value;
    }
}
