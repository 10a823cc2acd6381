using System.Runtime.CompilerServices;
using Engine.Injection;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.DeveVudodad.MegaPinWheelModule;
using Orvat.Framework.Tracker;
using Orvat.Framework.Tracker.Impl;
using Workbench;

namespace Orvat.Tests.Match3.Impl;

/// <summary>Plays a recorded level again, up to where the recording ended.</summary>
public abstract class TrackerTest : HostTest
{
    protected const float TEST_TIME_LIMIT = 600;

    private bool _isOver;

    protected static Container Services => SceneContext.Latest!.Container;

    /// <summary>Where the source lies that calls it.</summary>
    protected static string GetClassPath([CallerFilePath] string path = "") => path;

    protected void PlayTrack(string testName)
    {
        WorkbenchComponents.Use();
        Host.Load("tracks");
        var tracker = Services.Resolve<ITracker>();
        var match3 = Services.Resolve<IMatch3Module>();
        var track = (Track)tracker.LoadTrackById(testName)!;
        Services.Resolve<MockMegaPinwheel>().IsMegaPinwheelEnabled = TestHelper.GetStartedLevelSettings(testName)!.IsMegaPinwheelEnabled;
        // What follows a won level is no part of the track.
        match3.OnUserCanPlay += () => Services.Resolve<IMatch3Scene>().OnFinalBlastStart += _ => End();
        match3.OnSessionEnd += End;
        Begin();
        tracker.Play(track, End);
        Host.StepUntil(() => _isOver, TEST_TIME_LIMIT);

        void End()
        {
            if (!_isOver)
                Check(testName, track);
            _isOver = true;
        }
    }

    /// <summary>The level is there, and nothing was played yet.</summary>
    protected virtual void Begin()
    {
    }

    protected abstract void Check(string testName, Track track);
}
