/*
 * Holds one Duration for sharing; DurationDataReference makes it usable as an entry's timing.
 */
namespace Orvat.Framework.OrvatTween;

/// <summary>A shared duration.</summary>
public abstract class DurationReference : ValueReferenceBase
{
    public Duration Duration { get; set; }
}
