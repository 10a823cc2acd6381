namespace Orvat.Framework.Analytics;

public interface IAnalyticsRemoteConfig
{
    /// <summary>Absent counts as off.</summary>
    bool? IsFpsMeasurementEnabled { get; }
}
