/*
 * Measures a replay from Begin to Check: the process may not use more processor time than unscaled
 * game time goes by. Check then fires the collected frame rates as a signal and expects the first
 * entry of the journal to be the performance event with the name of the track.
 */
using Engine.Injection;
using Orvat.Framework.Analytics;
using Orvat.Framework.Analytics.Impl;
using Orvat.Framework.Tracker.Impl;
using Orvat.HollinOfUsko.Analytics;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.Tests.Match3.Impl;

/// <summary>The recorded moves cost less of the processor's time than they take to play, and developers are told how smoothly they went.</summary>
public abstract class PerformanceTrackerTest : ComparingGoalsTrackerTest
{
    private TimeSpan _usedBefore;
    private double _begun;
    private FpsMeasurementObject _measurement = null!;

    protected override void Begin()
    {
        (_usedBefore, _begun) = (Environment.CpuUsage.TotalTime, GameTime.Unscaled.Now);
        _measurement = new FpsMeasurementObject(Services.Resolve<RemoteConfig>());
    }

    protected override void Check(string testName, Track track)
    {
        base.Check(testName, track);
        // Processor time adds up over all threads, so 70 seconds of it within 60 seconds of play
        // fail, even if no single thread was busy throughout.
        Assert.InRange((Environment.CpuUsage.TotalTime - _usedBefore).TotalSeconds, 0, GameTime.Unscaled.Now - _begun);

        Services.Resolve<SignalBus>().Fire(new OnCollectPerformanceData(testName, _measurement.GetFpsData()!));
        var told = Services.Resolve<EventJournal>().Entries[0];
        Assert.Equal("perf_test_match3", told.Name);
        Assert.Contains($"track_id={testName}", told.Text);
    }
}

public sealed partial class PerformanceTests : PerformanceTrackerTest
{
    [Fact]
    public void AWonLevelRunsSmoothlyEnough() => PlayTrack("won");
}
