namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>A duration that no root changes.</summary>
public sealed class DurationWrapper(Duration duration) : IDurationData
{
    public bool IsDependent => false;

    public Duration GetValue(float rootDuration) => duration;
}
