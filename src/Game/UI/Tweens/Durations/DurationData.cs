/*
 * Gives an animation entry its delay and length, either as fixed seconds or as a share of its
 * root's time. Parse chooses the kind by the percent sign, and GetValue works out the Duration for
 * a given root.
 */
namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>
/// An entry's own duration. As text: a time ("0.3", "0.3 after 0.1"), or a part of its root's time, beside which it then runs
/// ("100%", "20% to 60%").
/// </summary>
public sealed class DurationData : IDurationData, IValueReference<IDurationData>
{
    [Authored] private DurationType _durationType = DurationType.Time;
    [Authored] private float _value = 0;
    /// <summary>
    /// Start and end as fractions of the root's time, so 20% is kept as 0.2.
    /// </summary>
    [Authored] private Vector2 _durationPercent = Vector2.Zero;
    [Authored] private float _delay = 0;

    public bool IsDependent => _durationType == DurationType.Dependent;

    public bool IsIndependent => !IsDependent;

    IDurationData IValueReference<IDurationData>.Value => this;

    public static DurationData Parse(string text)
    {
        if (!text.Contains('%'))
        {
            var (seconds, delay) = Duration.Parse(text);
            return new DurationData { _value = seconds, _delay = delay };
        }
        // "20% to 60%" becomes (0.2, 0.6); a single "50%" starts with the root and becomes (0,
        // 0.5).
        var parts = text.Split("to", StringSplitOptions.TrimEntries);
        if (parts.Length > 2)
            throw new FormatException($"'{text}' is no part of a duration: write '50%' or '20% to 60%'");
        return new DurationData
        {
            _durationType = DurationType.Dependent,
            _durationPercent = parts.Length == 1 ? new Vector2(0, Share(parts[0])) : new Vector2(Share(parts[0]), Share(parts[1])),
        };
    }

    public Duration GetValue(float rootDuration)
    {
        if (!IsDependent)
            return new Duration(_value, _delay);
        var delay = _durationPercent.X * rootDuration;
        // Y is the end, not the length, so the start is taken off. For (0.2, 0.6) and a root of 2
        // seconds the delay is 0.4 and the length 1.2 - 0.4 = 0.8.
        return new Duration(_durationPercent.Y * rootDuration - delay, delay);
    }

    /// <summary>
    /// Turns "30%" into 0.3. The sign may be missing, so "20 to 60%" is read like "20% to 60%".
    /// </summary>
    internal static float Share(string percent) => Duration.Number(percent.TrimEnd('%')) / 100;
}
