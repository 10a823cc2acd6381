namespace Orvat.Framework.Sound.Impl;

/// <summary>
/// Many effects at once add up until they hurt. So each repeat is softer than the one before, and so is whatever joins a crowd or
/// comes while a fanfare has the word.
/// </summary>
internal sealed class EffectsCrowd
{
    private const double Seconds = 0.3;
    private const double FanfareSeconds = 1;
    private const float Repeat = 0.7f;
    private const float Neighbour = 0.88f;
    private const float Softest = 0.3f;

    private readonly List<(Guid Sound, double Time)> _recent = [];
    private double _fanfareEnds;
    private float _besideFanfare = 1;

    /// <summary>Answers how loud it may be.</summary>
    public float Join(Guid sound, double now, float othersStepBack = 0)
    {
        _recent.RemoveAll(one => now - one.Time >= Seconds || one.Time > now);
        var repeats = _recent.Count(one => one.Sound == sound);
        var volume = MathF.Pow(Repeat, repeats) * MathF.Pow(Neighbour, _recent.Count - repeats);
        _recent.Add((sound, now));
        if (othersStepBack > 0)
        {
            _fanfareEnds = now + FanfareSeconds;
            _besideFanfare = MathF.Pow(10, -othersStepBack / 20);
        }
        else if (now < _fanfareEnds && _fanfareEnds - now <= FanfareSeconds)
        {
            volume *= _besideFanfare;
        }
        return Math.Max(volume, Softest);
    }
}
