using Engine.UI;
using Game.Tests.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.InputModule.Impl;
using Orvat.Framework.Tracker;

namespace Game.Tests.InputModule;

public sealed class ReplayTests : WindowTest
{
    [Fact]
    public void WhatThePlayerDidCanBeDoneAgain()
    {
        var calls = new List<string>();
        var window = new SceneObject("Window", isRect: true);
        window.AddComponent<Button>().Clicked += () => calls.Add("click");
        Container.AddComponent<GuiFocus>(window).OnOuterReleased += () => calls.Add("outer release");
        var camera = Container.Resolve<DraggableCameraModule>().Camera!;
        Host.Step();

        Replay(new ClickBehavioralEvent(), window);
        Replay(new OuterReleasedBehavioralEvent(), window);
        Replay(new ScaleCameraEvent(5), camera.SceneObject);
        Replay(new MoveCameraEvent(new Vector3(2, -1, 0)), camera.SceneObject);
        Host.Step(60);
        Assert.Equal(["click", "outer release"], calls);
        Assert.Equal(5, camera.CameraSize);
        Assert.Equal(0, Vector3.Distance(new Vector3(2, -1, -100), camera.Transform.Position), 0.001f);
    }

    [Fact]
    public void WhatIsNotThereIsPassedOver()
    {
        IBehavioralEvent[] events =
            [new ClickBehavioralEvent(), new OuterPressedBehavioralEvent(), new OuterReleasedBehavioralEvent(), new MoveCameraEvent(), new ScaleCameraEvent(1)];
        foreach (var what in events)
        {
            Replay(what, null);
            Replay(what, new SceneObject("Plain"));
        }
    }

    private void Replay(IBehavioralEvent what, SceneObject? target)
    {
        var replay = Routine.Start(what.Emulate(target));
        Host.Step(2);
        Assert.True(replay.IsDone);
    }
}
