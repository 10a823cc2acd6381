namespace Orvat.Framework.OrvatTween.Impl;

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
