namespace Orvat.Framework.Analytics.Impl;

/// <summary>One measurement for those who begin and end it at different places.</summary>
public sealed class FpsDataProvider(IAnalyticsRemoteConfig analyticsRemoteConfig) : IDisposable
{
    private FpsMeasurementObject? _fpsMeasurementObject;

    /// <summary>Reading it ends the measurement. None without one.</summary>
    public FpsData? FpsData => _fpsMeasurementObject?.GetFpsData();

    public void StartWatch()
    {
        StopWatch();
        _fpsMeasurementObject = new FpsMeasurementObject(analyticsRemoteConfig);
    }

    public void StopWatch() => _fpsMeasurementObject?.Dispose();

    public void Dispose() => StopWatch();
}
