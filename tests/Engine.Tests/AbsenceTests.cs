using Engine.Animation;

namespace Engine.Tests;

/// <summary>What is not there does nothing, is over at once, and still calls back: otherwise whoever waits for it waits for ever.</summary>
public class AbsenceTests : HostTest
{
    [Fact]
    public void WhatIsMissingIsOverAtOnce()
    {
        var calls = new List<string>();
        var target = new SceneObject("Target");

        Host.Run(target.AddComponent<ClipPlayer>().PlayAsync("unknown").AsTask());
        Assert.False(target.AddComponent<Animator>().Play("unknown"));

        var timeline = target.AddComponent<TimelinePlayer>();
        timeline.Stopped += _ => calls.Add("timeline");
        timeline.Play();

        Audio.Play(null).Ended += () => calls.Add("sound");

        var empty = new TweenGroup();
        empty.Completed += () => calls.Add("tween");
        empty.Play();

        Host.Step();
        Assert.Equal(["timeline", "sound", "tween"], calls);
    }
}
