using Game.Tests.LevelWindows;
using Orvat.DeveVudodad.Advisor.Impl;
using Orvat.Framework.InputModule.Impl;

namespace Game.Tests.Story;

public sealed class AdvisorTests : GameTest
{
    [Fact]
    public void WhoLooksAwayFromAWishIsShownTheWayBack()
    {
        WaitForHome();
        var pointer = Scenes.Active.Find<Pointer>()!.SceneObject;
        var camera = Camera.Main!.GetComponent<DraggableCamera>()!;
        var home = camera.Transform.Position;
        Host.Step(120);
        Assert.False(pointer.Find("Look")!.IsActive);

        camera.Transform.Position = home + new Vector3(8, 0, 0);
        Host.StepUntil(() => pointer.Find("Look")!.IsActive, 3);
        Assert.Equal(180, MathF.Abs(pointer.Find("Look/Turn")!.Transform.Angle), 40f);
        camera.Transform.Position = home;
        Host.StepUntil(() => !pointer.Find("Look")!.IsActive, 1);
    }
}
