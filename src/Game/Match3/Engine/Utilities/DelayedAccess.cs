namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Grants access at most once in an interval of real time, and never when the interval is 0.</summary>
public sealed class DelayedAccess
{
    private readonly double _interval;
    private double _nextTime;

    public DelayedAccess(float delay, bool fromThisMoment = false)
    {
        _interval = Math.Round(delay * 1000) / 1000;
        if (fromThisMoment)
            ResetTimer();
    }

    public void ResetTimer() => _nextTime = GameTime.SinceStartForWork + _interval;

    /// <summary>Lets the next request pass.</summary>
    public void Break() => _nextTime = 0;

    public bool GetAccess()
    {
        if (_interval == 0 || GameTime.SinceStartForWork < _nextTime)
            return false;
        ResetTimer();
        return true;
    }
}
