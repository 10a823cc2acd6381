using Engine.Injection;
using Gallery.Levels;
using Game.Tests.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.Framework.Tracker;

namespace Orvat.Tests.Match3.Impl;

public sealed class RecordingTests : LevelTest
{
    private const string TestName = "recorded";
    private const int Moves = 10;

    /// <summary>With all that chance decides on the way: what falls in, what bonuses choose.</summary>
    [Theory]
    [InlineData("meadow_1_1")]
    [InlineData("mixes_5_1")]
    [InlineData("acorns_7_1")]
    [InlineData("portals_10_1")]
    [InlineData("curtains_11_1")]
    public void WhatWasRecordedPlaysTheSameAgain(string level)
    {
        Start(level, seed: 3);
        new TrackRecorder(TestName).Run().Forget();
        Host.StepUntil(() => TestHelper.TrackName is not null);
        var canPlay = false;
        Match3.OnUserCanPlay += () => canPlay = true;
        Host.StepUntil(() => canPlay);
        WaitForMove();
        for (var move = 0; move < Moves && IsWon is null; move++)
        {
            var next = ThoughtfulPlayer.ChooseMove();
            Play(next.From, next.To);
        }
        ApplicationEvents.RaiseQuitting();

        Host.Load("tracks");
        var tracker = Services.Resolve<ITracker>();
        var resources = Services.Resolve<ITrackerResourcesProvider>();
        tracker.Play(tracker.LoadTrackByPath(resources.GetTrackSavePath(TestName)), null);
        Host.StepUntil(() => !tracker.IsPlaying, 600);
        Assert.True(LevelFile.TryRead(File.ReadAllText(resources.GetFieldStateSavePath(TestName)), TestName, out var field));
        Assert.Equal("", string.Join('\n', LevelDesignsComparer.GetDifferences(
            TestHelper.GetFieldState(Services.Resolve<BaseMatch3SceneSubmodule>().CurrentSelectedDesign!, Slots), field, "Current", "Expected")));
    }
}
