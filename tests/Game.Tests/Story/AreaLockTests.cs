using Engine.UI;
using Orvat.DeveVudodad.City.Impl;
using Orvat.Framework.Gui.Impl;

namespace Game.Tests.Story;

public sealed class AreaLockTests : GameTest
{
    [Fact]
    public void ALockThatComesToLieBehindTheHudStepsBesideIt()
    {
        WaitForHome();
        StartAfterLevels(11);
        WaitForHome();
        var area = Scenes.Active.Find<AreaLockBubble>()!.SceneObject;
        var camera = Camera.Main!;
        var covers = PlaceOf(Scenes.Active.Find<Hud>()!.SceneObject.Find("Right/Settings")!);
        camera.Transform.Position += camera.ScreenToWorld(PlaceOf(area)) - camera.ScreenToWorld(covers);
        Host.Step(60);
        Assert.InRange(Vector2.Distance(PlaceOf(area), covers), 0, 20);

        Host.Input.Tap(PlaceOf(area.GetComponentInChildren<Button>()!.SceneObject));
        WaitFor<AreaInfoWindow>();
    }
}
