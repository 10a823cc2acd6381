using Engine.UI;
using Orvat.DeveVudodad.Ads;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Sound;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.Ads;

/// <summary>The island's notice board, and what one gets for reading it.</summary>
public sealed class NoticeBoardTests : GameTest
{
    private static ITokens Tokens => Services.Resolve<ITokens>();

    private static HouseAdPage? Page => Scenes.Persistent.Find<HouseAdPage>();

    [Fact]
    public void AChestOpensForANotice()
    {
        Begin(levels: 18);
        var sound = Services.Resolve<ISound>();
        var chest = Scenes.Active.Find<DailyChestHudButton>()!;
        var before = ReadAmounts();
        chest.SceneObject.GetComponentsInChildren<Button>()[0].Click();
        Press<DailyChestMainWindow>("Read", isImpatient: false);
        ReadNotice(isToTheEnd: false);
        Assert.Equal(before, ReadAmounts());

        Host.Step(90);
        Press<DailyChestMainWindow>("Read", isImpatient: false);
        Host.StepUntil(() => Page is not null);
        Assert.True(sound.IsMuted);
        ReadNotice(isToTheEnd: true);
        Press<AdRewardDialogRewardsComponent>("Thanks");
        Assert.Single(before.Zip(ReadAmounts()), pair => pair.First < pair.Second);
        Assert.False(sound.IsMuted);
        Press<DailyChestMainWindow>("Close");
        Host.Step(60);
        Assert.False(chest.SceneObject.IsActive);

        Host.Clock.Advance(TimeSpan.FromDays(1));
        Host.StepUntil(() => chest.SceneObject.IsActive);
    }

    [Fact]
    public void ANewDaysChestIsNewsAlsoWhereYesterdaysWasLeftClosed()
    {
        Begin(levels: 18);
        var chest = Scenes.Active.Find<DailyChestHudButton>()!;
        var badge = chest.SceneObject.GetComponentInChildren<NotificationsCounter>()!;
        Assert.Equal(NotificationState.Important, badge.State);
        chest.SceneObject.GetComponentsInChildren<Button>()[0].Click();
        Press<DailyChestMainWindow>("Close");
        Host.Step(60);
        Assert.Equal(NotificationState.Hide, badge.State);
        KillAndStartGame();
        WaitForHome();
        Host.Step(60);
        badge = Scenes.Active.Find<DailyChestHudButton>()!.SceneObject.GetComponentInChildren<NotificationsCounter>(includeInactive: true)!;
        Assert.Equal(NotificationState.Hide, badge.State);
        Host.Clock.Advance(TimeSpan.FromDays(1));
        Host.Step(120);
        Assert.Equal(NotificationState.Important, badge.State);
    }

    [Fact]
    public void WhoHasNoLifeReadsANoticeForOne()
    {
        Begin(levels: 14);
        // What the chapters gave may make lives endless for a while.
        Host.Clock.Advance(TimeSpan.FromMinutes(20));
        Host.Step(120);
        for (var notice = 0; notice < 6; notice++)
        {
            TakeAllLives();
            Services.Resolve<LevelSelectorsModule>().SellLives("").Forget();
            PressLife();
            ReadNotice(isToTheEnd: true);
            Press<AdRewardDialogRewardsComponent>("Thanks");
            // The shop has nothing more to sell.
            Host.StepUntil(() => Services.Resolve<IViewStack>().CurrentGuiItem.CurrentValue is null);
            Assert.Equal(1, Tokens.GetTokenById((int)TokenId.Life)!.Amount.CurrentValue);
        }

        // All are read.
        TakeAllLives();
        Services.Resolve<LevelSelectorsModule>().SellLives("").Forget();
        PressLife();
        Press<AdAnalyticsComponent>("Ok");
        Assert.Null(Page);
    }

    [Fact]
    public void ANoticeDoublesTheCrystalsOfALevel()
    {
        Begin(levels: 16);
        PlayLevel();
        WaitForLevel();
        var crystals = Tokens.GetTokenById((int)TokenId.Crystal)!;
        var before = crystals.Amount.CurrentValue;
        WinLevel();
        var doubling = WaitFor<LevelCompletePanel>().SceneObject.Find("Double")!;
        Host.StepUntil(() => doubling.IsActive);
        Host.Step(40);
        doubling.GetComponent<Button>()!.Click();
        ReadNotice(isToTheEnd: true);
        WaitFor<UskoWellDoneDialog>();
        Assert.Equal(before + 20, crystals.Amount.CurrentValue);
    }

    [Fact]
    public void WhoTapsBeforeTheOfferIsSeenGoesOnWithoutANotice()
    {
        Begin(levels: 16);
        PlayLevel();
        WinLevel();
        var doubling = WaitFor<LevelCompletePanel>().SceneObject.Find("Double")!;
        Host.StepUntil(() => doubling.IsActive);
        doubling.GetComponent<Button>()!.Click();
        WaitFor<UskoWellDoneDialog>();
        Assert.Null(Page);
    }

    /// <summary>Midnight brings another one to the tile, perhaps while the notice is read.</summary>
    [Fact]
    public void TheBankGivesWhatItShowedWhenThePlayerBeganToRead()
    {
        Begin(levels: 18);
        var bank = Services.Resolve<BankAdPresenter>();
        bank.UpdateState();
        var promised = bank.DisplayedReward!;
        var amount = Tokens.GetTokenById(promised.RewardId)!.Amount;
        var before = amount.CurrentValue;
        bank.RequestAdAsync(default, default).Forget();
        Host.StepUntil(() => Page is not null);
        Services.Resolve<IBankAdSaveProvider>().GetBankAdSave().CachedRewardAmount = 1000 + promised.RewardAmount;
        bank.UpdateState();
        Assert.False(bank.IsInteractive.CurrentValue);
        bank.RequestAdAsync(default, default).Forget();
        ReadNotice(isToTheEnd: true);
        Press<AdRewardDialogRewardsComponent>("Thanks");
        Host.StepUntil(() => bank.IsInteractive.CurrentValue);
        Assert.Equal(before + promised.RewardAmount, amount.CurrentValue);
    }

    private static int[] ReadAmounts() => [.. Enum.GetValues<TokenId>().Select(id => Tokens.GetTokenById((int)id)?.Amount.CurrentValue ?? 0)];

    private static void TakeAllLives()
    {
        var life = Tokens.GetTokenById((int)TokenId.Life)!;
        Tokens.CarryOut(Tokens.CreateTransaction(life.Id, -life.Amount.CurrentValue, "test"));
    }

    private void PressLife()
    {
        WaitFor<BuyFullLife>();
        PressBeside<LivesForStartUIComponent>();
    }

    private void ReadNotice(bool isToTheEnd)
    {
        Host.StepUntil(() => Page is not null);
        if (isToTheEnd)
            Host.StepUntil(() => Page!.SceneObject.Find("Gift/Take")!.IsActive);
        Host.Step(90);
        Host.Input.Press(isToTheEnd ? Key.Enter : Key.Escape);
        Host.StepUntil(() => Page is null);
    }

    private void Begin(int levels)
    {
        WaitForHome();
        StartAfterLevels(levels);
        WaitForHome();
    }
}
