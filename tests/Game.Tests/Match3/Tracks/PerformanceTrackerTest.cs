using Orvat.Framework.Tracker.Impl;

namespace Orvat.Tests.Match3.Impl;

/// <summary>The recorded moves cost less of the processor's time than they take to play.</summary>
public abstract class PerformanceTrackerTest : ComparingGoalsTrackerTest
{
    private TimeSpan _usedBefore;
    private double _begun;

    protected override void Begin() => (_usedBefore, _begun) = (Environment.CpuUsage.TotalTime, GameTime.Unscaled.Now);

    protected override void Check(string testName, Track track)
    {
        base.Check(testName, track);
        Assert.InRange((Environment.CpuUsage.TotalTime - _usedBefore).TotalSeconds, 0, GameTime.Unscaled.Now - _begun);
    }
}
