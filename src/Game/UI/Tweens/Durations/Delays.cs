namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>When a step without length happens.</summary>
public interface IDelayData
{
    bool IsDependent { get; }

    float GetValue(float rootDuration);
}

/// <summary>A step's own delay. As text: seconds ("0.3"), or a part of the root's time ("30%"), beside which it then happens.</summary>
public sealed class DelayData : IDelayData, IValueReference<IDelayData>
{
    [Authored] private bool _isDependent = false;
    [Authored] private float _delayPercent = 0;
    [Authored] private float _delay = 0;

    public bool IsDependent => _isDependent;

    public bool IsIndependent => !_isDependent;

    IDelayData IValueReference<IDelayData>.Value => this;

    public static DelayData Parse(string text) => text.EndsWith('%')
        ? new DelayData { _isDependent = true, _delayPercent = DurationData.Share(text) }
        : new DelayData { _delay = Duration.Number(text) };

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
