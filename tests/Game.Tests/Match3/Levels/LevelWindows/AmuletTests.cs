using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Data;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.LevelWindows;

public sealed class AmuletTests : GameTest
{
    private const int StageOfRocket = 4;

    private static int Rockets => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Rocket)!.Amount.CurrentValue;

    private static int BonusesOnBoard => Services.Resolve<Slots>().All.Count(slot => slot.Chip is UskoBombWithPattern);

    [Fact]
    public void ANewAmuletIsPresentedFreeForOneLevelAndPaidForAfterwards()
    {
        WaitFor<LevelDialogController>();
        Assert.False(FindRocket().IsSelected);
        for (var stage = 1; stage < StageOfRocket; stage++)
            Services.Resolve<IGameProgressData>().CompleteStage();
        CloseAndStartGame();
        WaitFor<LevelDialogController>();
        NewBoosterWindow? news = null;
        Host.StepUntil(() => (news = Scenes.Active.Find<NewBoosterWindow>()) is not null && news.GetComponent<IInitializableView>()!.State.CurrentValue == ViewState.Visible, 5);
        news!.SceneObject.Find("Content/Great")!.GetComponent<Button>()!.Click();

        var owned = Rockets;
        TakeRocketAlong();
        Assert.Equal(owned, Rockets);

        WinLevel();
        WaitFor<UskoWellDoneDialog>().OnPointerClick(new PointerEvent(0));
        WaitFor<LevelDialogController>();
        TakeRocketAlong();
        Assert.Equal(owned - 1, Rockets);

        CloseAndStartGame();
        WaitFor<LevelDialogController>();
        Assert.Equal(owned - 1, Rockets);
    }

    [Fact]
    public void WhereTheBonusesFindNoRoomThePlayerMayMakeSome()
    {
        const int MoreThanAnyBoardHolds = 200;
        WaitFor<LevelDialogController>();
        Services.Resolve<IMatch3Module>().StartBombsConfigIds.AddRange(Enumerable.Repeat((int)Match3BoosterId.Rocket, MoreThanAnyBoardHolds));
        Press<LevelDialogController>("Play");
        WaitForLevel();
        // The level has begun by now, and its bonuses wait.
        Host.Step(120);
        Assert.True(Services.Resolve<Slots>().IsInputForAllSlotsEnabled);
        Assert.Equal(0, BonusesOnBoard);
    }

    [Theory]
    [InlineData("0.00:07:05", "07:05")]
    [InlineData("0.05:20:00", "5h 20m")]
    [InlineData("1.05:20:00", "1d 5h")]
    [InlineData("1.00:20:00", "1d 1h")]
    [InlineData("2.00:00:00", "2d 0h")]
    public void TheTimeLeftIsShort(string left, string text)
    {
        WaitFor<LevelDialogController>();
        Assert.Equal(text, FindRocket().GetTimerText(TimeSpan.Parse(left)));
    }

    private static UskoAmuletSelectButton FindRocket() =>
        Scenes.Active.Find<LevelDialogController>()!.SceneObject.Find("Content/Amulets/Row/Rocket")!.GetComponent<UskoAmuletSelectButton>()!;

    private void TakeRocketAlong()
    {
        var rocket = FindRocket();
        Assert.False(rocket.IsSelected);
        rocket.GetComponent<Button>()!.Click();
        Assert.True(rocket.IsSelected);
        Press<LevelDialogController>("Play");
        WaitForLevel();
        Host.StepUntil(() => BonusesOnBoard > 0, 5);
    }
}
