namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>When a step without length happens.</summary>
public interface IDelayData
{
    bool IsDependent { get; }

    float GetValue(float rootDuration);
}

/// <summary>A step's own delay.</summary>
public sealed class DelayData : IDelayData, IValueReference<IDelayData>
{
    [Authored] private bool _isDependent = false;
    [Authored] private float _delayPercent = 0;
    [Authored] private float _delay = 0;

    public bool IsDependent => _isDependent;

    public bool IsIndependent => !_isDependent;

    IDelayData IValueReference<IDelayData>.Value => this;

    public static DelayData PartOfRoot(float share) => new() { _isDependent = true, _delayPercent = share };

    public float GetValue(float rootDuration) => _isDependent ? _delayPercent * rootDuration : _delay;
}

public sealed class DelayDataReference : DelayReference, IValueReference<IDelayData>
{
    IDelayData IValueReference<IDelayData>.Value => new DelayWrapper(Delay);
}

/// <summary>A shared delay: the step is placed with its root and waits its seconds, however long the root is.</summary>
public sealed class DelayWrapper(float delay) : IDelayData
{
    public bool IsDependent => true;

    public float GetValue(float rootDuration) => delay;
}

/// <summary>
/// When a step happens beside its root. As text: so many seconds after that has begun ("0.3"), or a part of its time ("100%" for its end).
/// </summary>
public sealed class Moment(IDelayData delay) : IValueReference<IDelayData>
{
    IDelayData IValueReference<IDelayData>.Value => delay;

    public static Moment Parse(string text) =>
        new(text.EndsWith('%') ? DelayData.PartOfRoot(DurationData.Share(text)) : new DelayWrapper(Duration.Number(text)));
}
