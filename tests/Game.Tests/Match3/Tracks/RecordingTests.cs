/*
 * Records up to ten moves of a seeded level, replays the track in another scene and compares the
 * field there with the one the recording saved. RecordMoves has to finish before that scene loads,
 * because the replay reads what it leaves on disk.
 */
using Game.Tests.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Tracker;
using Orvat.Framework.Tracker;
using Workbench.Levels;

namespace Orvat.Tests.Match3.Impl;

public sealed class RecordingTests : LevelTest
{
    private const string TestName = "recorded";
    private const int Moves = 10;

    /// <summary>With all that chance decides on the way: what falls in, what bonuses choose.</summary>
    [Theory]
    [InlineData("prairie")]
    [InlineData("mixes_5_1")]
    public void WhatWasRecordedPlaysTheSameAgain(string level)
    {
        Start(level, seed: 3);
        RecordMoves();

        Host.Load("tracks");
        // Resolved after the load, so that they belong to the scene that replays.
        var tracker = Services.Resolve<ITracker>();
        var files = Services.Resolve<ITrackerResourcesProvider>();
        tracker.Play(tracker.LoadTrackById(TestName), null);
        Host.StepUntil(() => !tracker.IsPlaying, atMostSeconds: 300);

        // The recorded field comes from its file, the replayed one from the running scene; both
        // become level designs, so that they can be compared.
        Assert.True(LevelFile.TryRead(File.ReadAllText(files.GetFieldStateSavePath(TestName)), TestName, out var recorded));
        var replayed = TestHelper.GetFieldState(Services.Resolve<BaseMatch3SceneSubmodule>().CurrentSelectedDesign!, Slots);
        Assert.Equal("", string.Join('\n', LevelDesignsComparer.GetDifferences(replayed, recorded, "Replayed", "Recorded")));
    }

    private void RecordMoves()
    {
        Host.Run(new TrackRecorder(TestName).Begin());
        WaitForMove();
        // A level that ends early only makes the track shorter.
        for (var move = 0; move < Moves && IsWon is null; move++)
        {
            Host.Run(MakeMove(ThoughtfulPlayer.ChooseMove()).AsTask());
            // Lets the move begin before the next wait, which could otherwise take the board for
            // ready at once.
            Host.Step();
            WaitForMove();
        }
        // Ends the recording as leaving the game would.
        ApplicationEvents.RaiseQuitting();
    }

    /// <summary>Within a frame, as players do.</summary>
    private static async ValueTask MakeMove(Move move)
    {
        await Wait.NextUpdate();
        RandomPlayer.Move(move.From, move.To);
    }
}
