using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.Framework.Tracker.Impl;

namespace Orvat.Tests.Match3.Impl;

/// <summary>Each recorded move is one again, and together they leave as much of the goals.</summary>
public abstract class ComparingGoalsTrackerTest : TrackerTest
{
    protected override void Check(string testName, Track track)
    {
        var session = Services.Resolve<IMatch3Module>().LevelSession.Value!;
        Assert.Equal("", string.Join("\n", TestHelper.CompareCurrentGoalsStateWithTest(session, testName)!));
        Assert.Equal(track.Traces.Count(trace => trace.Event is SwapBehavioralEvent or TapBonusActivationBehavioralEvent), session.Step);
    }
}
