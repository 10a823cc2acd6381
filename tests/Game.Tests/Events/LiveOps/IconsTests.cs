using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.HollinOfUsko.Cascade;

namespace Game.Tests.LiveOps;

public sealed class IconsTests : GameTest
{
    [Fact]
    public void AnIconStaysAndMakesRoomWhenAnotherComes()
    {
        WaitForHome();
        Services.Resolve<ILiveOpsActionLauncher>().IsActionsForceShowBlocked = true;
        Launch("cascade_apples", hudPriority: 10);
        Host.Step(60);
        var icon = Scenes.Active.Find<CascadeHudElement>()!;
        var place = PlaceOf(icon.SceneObject).Y;

        var offer = Launch("vorq_offer", hudPriority: 20);
        Host.Step(3);
        Assert.InRange(PlaceOf(icon.SceneObject).Y, place - 5, place);
        Host.StepUntil(() => PlaceOf(icon.SceneObject).Y < place - 100, 2);

        offer.Finish();
        Host.StepUntil(() => Math.Abs(PlaceOf(icon.SceneObject).Y - place) < 1, 2);
        Assert.Same(icon, Scenes.Active.Find<CascadeHudElement>());
    }

    private static BaseLiveOpsAction Launch(string id, int hudPriority) => Services.Resolve<LiveOpsActionsLauncher>().LaunchAction(new()
    {
        ActionData = Services.Resolve<LiveOpsConfig>().LiveOpsActionsData.Single(action => action.ActionId == id) with { HudPriority = hudPriority },
    })!;
}
