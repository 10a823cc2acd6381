using System.Diagnostics;

namespace Engine;

/// <summary>The clocks of the frame loop.</summary>
public static class GameTime
{
    private const float LongestFrame = 0.25f;

    private static readonly Stopwatch Running = Stopwatch.StartNew();
    private static double _fixedDebt;
    private static double _frameBegan;

    /// <summary>Follows <see cref="Scale"/>: the time of play.</summary>
    public static Clock Scaled { get; } = new();

    /// <summary>Ignores the scale, but stands still while no frames run.</summary>
    public static Clock Unscaled { get; } = new();

    /// <summary>Counts the fixed steps taken.</summary>
    public static Clock Fixed { get; } = new();

    /// <summary>Real seconds since the program started, read at any moment.</summary>
    public static double SinceStart => Running.Elapsed.TotalSeconds;

    /// <summary>
    /// The same for whoever decides by it what still happens in a frame and what in a later one. Where runs must repeat, the work of a frame takes no time.
    /// </summary>
    public static double SinceStartForWork => ConstantFrame is null ? SinceStart : Unscaled.Now;

    /// <summary>How long this frame has worked so far, for whoever would rather wait for a frame with less to do. Nothing where runs must repeat.</summary>
    public static double FrameWork => SinceStartForWork - _frameBegan;

    public static float Scale { get; set; } = 1;

    /// <summary>How long a fixed step is; it does not change while a scene plays.</summary>
    public static float FixedStep { get; set; } = 1 / 120f;

    /// <summary>When set, every frame counts as that long, whatever it took: for runs that must repeat.</summary>
    public static float? ConstantFrame { get; set; }

    public static int Frame { get; private set; }

    public static float Delta => Scaled.Delta;

    /// <summary>How long the last frame really took, however long it was.</summary>
    public static float RealDelta { get; private set; }

    /// <summary>How far the moment drawn lies between the last two fixed steps, from 0 to 1.</summary>
    public static float FixedShare => (float)(_fixedDebt / FixedStep);

    internal static void BeginFrame(float seconds)
    {
        var frame = ConstantFrame ?? Math.Min(seconds, LongestFrame);
        RealDelta = seconds;
        Frame++;
        Unscaled.Advance(frame);
        Scaled.Advance(frame * Scale);
        _fixedDebt += Scaled.Delta;
        _frameBegan = SinceStartForWork;
    }

    internal static bool TakeFixedStep()
    {
        // A hair of tolerance, so that two steps of 1/120 s fit a frame of 1/60 s.
        if (_fixedDebt < FixedStep * 0.999)
            return false;
        _fixedDebt = Math.Max(0, _fixedDebt - FixedStep);
        Fixed.Advance(FixedStep);
        return true;
    }

    internal static void Reset()
    {
        Scaled.Reset();
        Unscaled.Reset();
        Fixed.Reset();
        Scale = 1;
        FixedStep = 1 / 120f;
        ConstantFrame = null;
        Frame = 0;
        RealDelta = 0;
        _fixedDebt = 0;
        _frameBegan = 0;
    }
}
