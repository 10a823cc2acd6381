/*
 * Compares the goals first, then checks that the mega pinwheel is still set as stored with the
 * track, which is how PlayTrack set it before the first move.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.Framework.Tracker.Impl;

namespace Orvat.Tests.Match3.Impl;

/// <summary>What the level was started with lasts until its end.</summary>
public abstract class LevelSettingsEventsTest : ComparingGoalsTrackerTest
{
    protected override void Check(string testName, Track track)
    {
        base.Check(testName, track);
        Assert.Equal(TestHelper.GetStartedLevelSettings(testName)!.IsMegaPinwheelEnabled, Services.Resolve<MockMegaPinwheel>().IsMegaPinwheelEnabled);
    }
}
