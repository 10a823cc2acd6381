using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Quests;

namespace Game.Tests.Quests;

public sealed class AutocompleteTests : GameTest
{
    [Fact]
    public void ATapOnAGiverGrantsTheWishAndTheCityShowsIt()
    {
        WaitForHome();
        var quests = Services.Resolve<IQuests>();
        quests.IsTaskAutocompleteEnabled = true;
        var first = quests.GetFirstOrDefaultAvailableQuest()!;
        var old = Scenes.Active.Find<CityLayer>();

        ((IPointerClick)Scenes.Active.Find<IQuestGiversDistributor>()!.ActiveQuestGivers[0]!).OnPointerClick(new PointerEvent(0));
        Host.StepUntil(() => !old.Exists());
        WaitForHome();
        Assert.NotEqual(first.Id, quests.GetFirstOrDefaultAvailableQuest()!.Id);
        Assert.Equal(2, Services.Resolve<ILevelsChart>().MainGameStage.CurrentValue);
        Assert.Equal(1, Services.Resolve<CityModule>().GetUpgradableCityObjectLevel((int)CityObjectId.ShamanHut));
    }
}
