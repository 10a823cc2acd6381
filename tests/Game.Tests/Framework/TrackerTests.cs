using System.Collections;
using Engine.Injection;
using Orvat.Framework.Tracker;

namespace Game.Tests.Framework;

public sealed class TrackerTests : HostTest
{
    private readonly Bell _bell;
    private readonly ITracker _tracker;
    private readonly string _path;

    public TrackerTests()
    {
        _tracker = new Container().BindTracker().Resolve<ITracker>();
        _bell = new SceneObject("Bell", new SceneObject("Door")).AddComponent<Bell>();
        _path = Path.Combine(Folders.PersistentData, "m3_tracks", "noname", "track.json");
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
    }

    [Fact]
    public void WhatWasDoneIsDoneAgainInItsTimeAndWithTheSameChance()
    {
        _tracker.StartRecord(null);
        var chance = Randomness.Game.NextFloat();
        Ring();
        Host.Step(30);
        Ring();
        Assert.True(_tracker.TryStopAndSaveCurrentRecord());

        _bell.Rung.Clear();
        var start = GameTime.Scaled.Now;
        var isOver = false;
        _tracker.Play(_tracker.LoadTrackByPath(_path), () => isOver = !_tracker.IsPlaying);
        Assert.Equal(chance, Randomness.Game.NextFloat());
        Ring();
        Host.StepUntil(() => isOver);
        Assert.Equal(3, _bell.Rung.Count);
        Assert.Equal(0, _bell.Rung[0] - start);
        Assert.Equal(0.5, _bell.Rung[2] - start, 0.05);
        Assert.False(_tracker.TryStopAndSaveCurrentRecord());
    }

    [Fact]
    public void OneTrackIsRecordedAndOnePlayedAtATime()
    {
        var track = _tracker.StartRecord("first");
        Assert.Null(_tracker.StartRecord("second"));
        _tracker.RegisterEvent(_bell.SceneObject, new Broken());
        var ended = 0;
        Host.ThrowsLoggedExceptions = false;
        _tracker.Play(track, () => ended++);
        Assert.False(_tracker.IsPlaying);

        Assert.Null(_tracker.StartRecord(null));
        _tracker.Play(null, () => ended++);
        Assert.Equal(0, ended);
        Assert.Equal(
            ["Error: Another track is already being recorded!", "Error: Another track is already being recorded!", "Error: Unable to play track !"],
            Host.LogLines.Where(line => line.StartsWith("Error")));
    }

    private void Ring()
    {
        _tracker.RegisterEvent(_bell.SceneObject, new Ringing());
        _bell.Ring();
    }

    private sealed class Bell : Component
    {
        public List<double> Rung { get; } = [];

        public void Ring() => Rung.Add(GameTime.Scaled.Now);
    }

    private readonly record struct Ringing : IBehavioralEvent
    {
        public IEnumerator Emulate(SceneObject? target)
        {
            target!.GetComponent<Bell>()!.Ring();
            yield return null;
        }
    }

    private sealed record Broken : IBehavioralEvent
    {
        public IEnumerator Emulate(SceneObject? target) => throw new InvalidOperationException("The bell is broken");
    }
}
