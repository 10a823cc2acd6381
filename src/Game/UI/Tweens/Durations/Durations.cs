namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>When an entry of an animation begins and how long it takes.</summary>
public interface IDurationData
{
    /// <summary>The entry runs beside the independent one before it, its root, instead of after it.</summary>
    bool IsDependent { get; }

    Duration GetValue(float rootDuration);
}

public enum DurationType
{
    Time = 0,
    Dependent = 2,
}

public sealed class DurationDataReference : DurationReference, IValueReference<IDurationData>
{
    IDurationData IValueReference<IDurationData>.Value => new DurationWrapper(Duration);
}

/// <summary>A duration that no root changes.</summary>
public sealed class DurationWrapper(Duration duration) : IDurationData
{
    public bool IsDependent => false;

    public Duration GetValue(float rootDuration) => duration;
}
