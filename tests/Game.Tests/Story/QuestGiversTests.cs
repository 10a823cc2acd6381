using Orvat.DeveVudodad.City;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.Story;

public sealed class QuestGiversTests : GameTest
{
    private const int Boat = 5;
    private const int NightWatch = 42;

    /// <summary>The boat lies where the mist was, which took all taps; and people who want something don't just wave.</summary>
    [Theory]
    [InlineData(Boat)]
    [InlineData(NightWatch)]
    public void ATapOnWhoeverAsksOpensTheLevel(int levels)
    {
        WaitForHome();
        StartAfterLevels(levels);
        WaitForHome();
        Touch(Scenes.Active.Find<IQuestGiversDistributor>()!.ActiveQuestGivers.OfType<IGoalQuestGiver>().Single().GiverObject);
        WaitFor<LevelDialogController>();
    }

    private void Touch(SceneObject giver)
    {
        var place = giver.Transform.Position;
        Camera.Main!.Transform.Position = Camera.Main.Transform.Position with { X = place.X, Y = place.Y };
        Host.Step(2);
        Host.Input.Tap(Camera.Main.WorldToScreen(place + new Vector3(0, 0.3f, 0)));
    }
}
