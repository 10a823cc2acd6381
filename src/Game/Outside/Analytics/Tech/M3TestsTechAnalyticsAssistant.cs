/*
 * Sends the frame rates of a recorded game and load times as technical events, after setting the
 * device id as a user property at construction. The static methods only build events or parameters
 * and need no instance. TechReports uses them too, so a renamed event or parameter changes what
 * both send.
 */
using Orvat.Analytics.Tech;
using Orvat.Framework.Analytics;
using Orvat.Framework.Platforms;

namespace Orvat.HollinOfUsko.Analytics;

/// <summary>Tells how smoothly a recorded game ran, where levels are played without the rest of the game.</summary>
public sealed class M3TestsTechAnalyticsAssistant
{
    private readonly ITechAnalytics _techAnalytics;

    public M3TestsTechAnalyticsAssistant(IDeviceId deviceId, ITechAnalytics techAnalytics)
    {
        _techAnalytics = techAnalytics;
        techAnalytics.SetUserProperty("device_id", deviceId.Value());
    }

    /// <summary>
    /// The battery level among the numbers is read when this is called, not when the frames were
    /// measured.
    /// </summary>
    public static TechEvent Describe(OnCollectPerformanceData signal) => new()
    {
        Name = "perf_test_match3",
        StringParameters = [new("track_id", signal.TrackId)],
        LongParameters = [.. Describe(signal.FpsData)],
    };

    /// <summary>With what the battery held.</summary>
    public static IEnumerable<KeyValuePair<string, long>> Describe(FpsData fps) =>
    [
        new("percentile_01", fps.Fps01), new("percentile_1", fps.Fps1), new("percentile_50", fps.Fps50), new("percentile_100", fps.Fps100),
        new("battery_level", (long)(Device.BatteryLevel * 100)),
    ];

    /// <summary>
    /// The given name becomes part of the event's name: "match3" gives tech_loadTime_match3.
    /// </summary>
    public static TechEvent DescribeLoad(string name, long milliseconds) => new() { Name = $"tech_loadTime_{name}", LongParameters = [new("time", milliseconds)] };

    public void OnCollectPerformanceData(OnCollectPerformanceData signal) => _techAnalytics.LogEvent(Describe(signal));

    public void SendLoadEvent(string name, long milliseconds) => _techAnalytics.LogEvent(DescribeLoad(name, milliseconds));
}
