namespace Orvat.Framework.Analytics.Impl;

/// <summary>Counts how long the frames take, from its making until it is first read.</summary>
public sealed class FpsMeasurementObject : IDisposable
{
    // What made the measurement start, such as a scene change, is not to count.
    private const int START_MEASUREMENT_DELAY_IN_MILLISECONDS = 100;

    private readonly SortedDictionary<int, int> _countOfFramesByFps = new(Comparer<int>.Create((a, b) => b.CompareTo(a)));
    private readonly bool _isEnabled;
    private IDisposable? _disposable;

    public FpsMeasurementObject(IAnalyticsRemoteConfig config)
    {
        _isEnabled = config.IsFpsMeasurementEnabled == true;
        if (_isEnabled)
            StartMeasurement();
    }

    /// <summary>None while measuring is switched off.</summary>
    public FpsData? GetFpsData()
    {
        Dispose();
        if (!_isEnabled)
            return null;
        var sum = _countOfFramesByFps.Values.Sum();
        if (sum == 0)
            return new FpsData(0, 0, 0, 0, 0);
        int total = 0, fps01 = 0, fps1 = 0, fps10 = 0, fps50 = 0;
        foreach (var (duration, count) in _countOfFramesByFps)
        {
            total += count;
            // Each value is looked for only after those of the slower frames.
            if (IsFound(ref fps01, duration, total >= sum / 1000)
                && IsFound(ref fps1, duration, total >= sum / 100)
                && IsFound(ref fps10, duration, total >= sum / 10)
                && IsFound(ref fps50, duration, total > sum / 2))
                break;
        }
        return new FpsData(fps01, fps1, fps10, fps50, TimeToFPS(_countOfFramesByFps.Keys.Last()));
    }

    public static int TimeToFPS(int milliseconds) => (int)(1000f / Math.Max(1, milliseconds) + 0.5f);

    public void Dispose()
    {
        _disposable?.Dispose();
        _disposable = null;
    }

    private static bool IsFound(ref int fps, int duration, bool isReached)
    {
        if (fps == 0 && isReached)
            fps = TimeToFPS(duration);
        return fps != 0 || isReached;
    }

    private void StartMeasurement() => _disposable = GameTimer.After(
        START_MEASUREMENT_DELAY_IN_MILLISECONDS / 1000f,
        () => _disposable = FrameLoop.Subscribe(FramePhase.Update, Sample),
        GameTime.Unscaled);

    private void Sample()
    {
        var duration = (int)(GameTime.RealDelta * 1000);
        _countOfFramesByFps[duration] = _countOfFramesByFps.GetValueOrDefault(duration) + 1;
    }
}
