/*
 * Records a level under a name, loses it, waits until no track name is set any more and expects
 * exactly six files in the folder of the track.
 */
using Game.Tests;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.Framework.Tracker;
using Workbench.Levels;

namespace Orvat.Tests.Match3.Impl;

public sealed class LeavingTests : GameTest
{
    [Fact]
    public void WhoLeavesARecordedLevelHasItsTest()
    {
        // Called before the level starts, but run to its end only after PlayLevel.
        var begin = new TrackRecorder("left").Begin();
        PlayLevel();
        Host.Run(begin);
        var folder = Path.GetDirectoryName(Services.Resolve<ITrackerResourcesProvider>().GetTrackSavePath("left"))!;
        LoseLevel();
        Host.StepUntil(() => TestHelper.TrackName is null);
        Assert.Equal(
            ["field.json", "goals.json", "left.cs", "level.json", "startedLevelSettings.json", "track.json"],
            Directory.GetFiles(folder).Select(Path.GetFileName).Order());
    }
}
