/*
 * Compares the goals first, then the field at the end of the track with the one stored under the
 * test's name. The differences are joined into one text, so a failure shows them together.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.Framework.Tracker.Impl;

namespace Orvat.Tests.Match3.Impl;

/// <summary>The same moves lead to the same field, chip by chip.</summary>
public abstract class ComparingFieldTrackerTest : ComparingGoalsTrackerTest
{
    protected override void Check(string testName, Track track)
    {
        base.Check(testName, track);
        var design = Services.Resolve<BaseMatch3SceneSubmodule>().CurrentSelectedDesign!;
        Assert.Equal("", string.Join("\n", TestHelper.CompareCurrentFieldStateWithTest(design, Services.Resolve<Slots>(), testName)!));
    }
}
