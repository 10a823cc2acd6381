/*
 * Counts the successful swaps that the scene reports from Begin on and, once the goals are
 * compared, expects as many as the track has swap events. Taps on bonuses count as steps there,
 * but not here.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.Framework.Tracker.Impl;

namespace Orvat.Tests.Match3.Impl;

/// <summary>Whoever reports moves hears of each recorded one, once.</summary>
public abstract class AnalyticsTrackerTest : ComparingGoalsTrackerTest
{
    private int _swaps;

    protected override void Begin() => Services.Resolve<BaseMatch3SceneSubmodule>().OnSwapSuccess += (_, _) => _swaps++;

    protected override void Check(string testName, Track track)
    {
        base.Check(testName, track);
        Assert.Equal(track.Traces.Count(trace => trace.Event is SwapBehavioralEvent), _swaps);
    }
}
