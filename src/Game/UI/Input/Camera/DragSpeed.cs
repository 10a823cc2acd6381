namespace Orvat.Framework.InputModule.Impl;

/// <summary>
/// How fast a finger moves when it is let go. A screen may show several frames between two reports of a mouse or finger, and a slow computer one for
/// several of them: no single frame tells.
/// </summary>
internal sealed class DragSpeed
{
    /// <summary>Whoever rests longer than this before they let go, or go on, has stopped.</summary>
    private const double SecondsOfRest = 0.04;

    private readonly Queue<(double Time, Vector2 Way)> _past = [];
    private (double Time, Vector2 Way) _last;

    public void Forget() => _past.Clear();

    /// <summary>Told of each movement, in its frame.</summary>
    public void Add(Vector2 delta)
    {
        var now = GameTime.Unscaled.Now;
        var frameBegan = now - GameTime.Unscaled.Delta;
        if (_past.Count == 0 || frameBegan - _last.Time > SecondsOfRest)
        {
            _past.Clear();
            _last = (frameBegan, Vector2.Zero);
            _past.Enqueue(_last);
        }
        _last = (now, _last.Way + delta);
        _past.Enqueue(_last);
        while (_past.Count > 2 && _past.ElementAt(1).Time <= now - SecondsOfRest)
            _past.Dequeue();
    }

    /// <summary>In pixels a second.</summary>
    public Vector2 Get()
    {
        if (_past.Count == 0 || GameTime.Unscaled.Now - GameTime.Unscaled.Delta - _last.Time > SecondsOfRest)
            return Vector2.Zero;
        var (time, way) = _past.Peek();
        return (_last.Way - way) / (float)(_last.Time - time);
    }
}
