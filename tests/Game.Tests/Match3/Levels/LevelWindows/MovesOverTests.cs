/*
 * Lets a level run out of moves and follows what the window shown then leads to: giving up, paying
 * coins for further moves, or buying an offer or help from the store. UseUpMoves brings a level to
 * that point, and SpendAllCoins makes the player poor, on which the offer slides depend.
 * BeginOffers has to come before PlayLevel, as it goes by way of the home screen. Failures and
 * extra moves are kept in the save by level name, so tests write them there directly instead of
 * playing them out.
 */
using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.Gui.Data;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Saves;
using Workbench.Levels;

namespace Game.Tests.LevelWindows;

public sealed class MovesOverTests : GameTest
{
    [Fact]
    public void WhoGivesUpHasLostTheLevel()
    {
        PlayLevel();
        UseUpMoves();
        var session = Services.Resolve<IMatch3Module>().LevelSession.Value!;
        Press<UskoMovesOverWindow>("GiveUp", isImpatient: false);
        // Whoever has coins to lose is warned first.
        Host.Step(60);
        // The last move may or may not have collected coins, so whether a second press is due is
        // read from the session.
        if (session.CollectedResourcesScores > 0)
            Press<UskoMovesOverWindow>("GiveUp", isImpatient: false);
        WaitFor<UskoLevelExitWindow>();

        // Lives are sold there, and nobody buys without seeing what they have.
        Services.Resolve<ITokens>().ShowShopWindowByTokenId((int)TokenId.Life, null, "").Forget();
        Host.StepUntil(() => Scenes.Active.Find<Hud>()!.GetHudElement((int)HudElementId.SoftCurrencyPanel).Visible, 5);
    }

    /// <summary>And only who loses more than that is asked once more, which nobody misses who presses twice.</summary>
    [Fact]
    public void ALifeStandsAmongWhatIsLost()
    {
        WaitForHome();
        StartAfterLevels(5);
        PlayLevel();
        UseUpMoves();
        var coins = Services.Resolve<IMatch3Module>().LevelSession.Value!.AllResourcesScores;
        // Something besides the life has to be at stake, so each colour gets 5. The keys are
        // copied first, so that writing to the collection can't disturb the loop over it.
        foreach (var color in coins.Keys.ToList())
            coins[color] = 5;
        var losses = Services.Resolve<ProgressLostAggregator>().UpdateAndGetProgressLostDates(ProgressLostStep.Step2);
        Assert.Contains(losses, loss => loss.LostType == ProgressLostType.Life);
        Assert.True(losses.Count > 1);
        Press<UskoMovesOverWindow>("GiveUp");
        Host.Step(60);
        Press<UskoMovesOverWindow>("GiveUp");
        WaitFor<UskoLevelExitWindow>();
    }

    [Fact]
    public void FurtherMovesAreSoldToThoseWhoCanPay()
    {
        var tokens = Services.Resolve<ITokens>();
        var coins = tokens.GetTokenById((int)TokenId.Coin)!.Amount;
        var before = coins.CurrentValue;
        PlayLevel();
        UseUpMoves();
        WaitFor<UskoMovesOverWindow>();
        Assert.True(IsMissingMarked());
        Press<UskoMovesOverWindow>("Continue");
        Host.StepUntil(() => Session.CurrentMoves.Value > 0);
        // The price is 500 coins for 5 moves, and as none were left the counter stands at exactly
        // 5.
        Assert.Equal((before - 500, 5), (coins.CurrentValue, Session.CurrentMoves.Value));
        Host.StepUntil(() => !IsMissingMarked(), 2);
        // Until they arrive the counter is as worried as before.
        Host.StepUntil(() => FindMovesLeft() is { Value: "0" }, 2);
        Assert.NotEqual(Color.White, FindMovesLeft()!.Color);

        // The others find coins on the way.
        UseUpMoves();
        Press<UskoMovesOverWindow>("Continue");
        WaitFor<TokenItemsShopWindow>();
        // The shop opened because the remaining coins did not cover the next price. With 5000 more
        // in hand, closing it is enough to complete the sale; Continue is not pressed again.
        tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Coin, 5000, "test"));
        Press<TokenItemsShopWindow>("Close");
        Host.StepUntil(() => Session.CurrentMoves.Value > 0);
        Host.Step(120);
        // Both sales count as prolongations of one and the same session.
        Assert.Equal(2, Services.Resolve<IMatch3Module>().LevelSession.Value!.ProlongationCount);
    }

    [Fact]
    public void WhoLooksForCrystalsMeanwhileIsToldOfAsLeavingForTheBank()
    {
        PlayLevel();
        UseUpMoves();
        var exits = new List<string>();
        // Exits are gathered in the order they are raised, so the comparison at the end checks
        // their sequence as well as their number.
        Services.Resolve<SignalBus>().Subscribe<OnLevelFailDlgSignal>(signal => exits.Add(signal.Exit));
        WaitFor<UskoMovesOverWindow>();
        Services.Resolve<IInAppPurchasesModule>().ShowShopWindowByTokenId((int)TokenId.Crystal, null).Forget();
        Press<InAppPurchasesWindow>("Close");
        Press<UskoMovesOverWindow>("Continue");

        Host.StepUntil(() => Session.CurrentMoves.Value > 0);
        // Going to the bank is reported as an exit of its own, although the player comes back to
        // the same window; the paid continuation follows as the second.
        Assert.Equal(["hard_bank", "complete"], exits);
    }

    /// <summary>What one takes from there may pay for them.</summary>
    [Theory]
    [InlineData("special_offer_soft", true)]
    [InlineData("daily_offer", false)]
    public void WhoCannotPayFindsTheOffersOfTheseDays(string offerId, bool isEnough)
    {
        BeginOffers();
        PlayLevel();
        UseUpMoves();
        SpendAllCoins();
        var window = WaitFor<UskoMovesOverWindow>();
        var slides = window.SceneObject.GetComponentsInChildren<HotOfferInAppPurchaseItem>();
        Assert.Equal(4, slides.Count);
        // An offer need not have an action behind it, hence the null-safe look at the id.
        var slide = slides.Find(slide => slide.Offer.Action?.ActionId == offerId)!;
        var offer = slide.Offer.Action!;
        slide.SceneObject.Find("Buy")!.GetComponent<Button>()!.Click();
        Press<LocalStoreWindow>("Take");
        Press<InAppPurchaseConfirmWindow>("Great");
        // If the offer brings enough coins, play goes on without a press on Continue. If not, the
        // very same window has to be there still, not a new one opened in its place.
        if (isEnough)
            Host.StepUntil(() => Session.CurrentMoves.Value > 0);
        else
            Assert.Same(window, WaitFor<UskoMovesOverWindow>());
        Assert.True(offer.IsFinished);
    }

    [Fact]
    public void AnOfferThatIsAloneHelpsAsWell()
    {
        WaitForHome();
        ForgetFirstEvents();
        BeginEvent("daily_offer");
        PlayLevel();
        UseUpMoves();
        SpendAllCoins();
        // One event was begun, so one slide is expected; Assert.Single also fails if a slide of
        // another kind joins it.
        var slide = Assert.Single(WaitFor<UskoMovesOverWindow>().SceneObject.GetComponentsInChildren<HotOfferInAppPurchaseItem>());
        Assert.Equal("daily_offer", slide.Offer.Action?.ActionId);
    }

    /// <summary>The store took the wish, and the game was killed before it heard of it.</summary>
    [Theory]
    [InlineData("offer_coins", 900, 0)]
    [InlineData("help_moves", 500, 3)]
    public void WhatWasBoughtBetweenTwoMovesIsThereOnceAndNoLongerOffered(string product, int coinsInIt, int movesInIt)
    {
        BeginOffers();
        PlayLevel();
        WaitForLevel();
        var levelId = Services.Resolve<IMatch3Module>().CurrentLevelId!;
        // Help bought after three failures leaves 3 extra moves with the level, as
        // WhoNeedsHelpAgainAndAgainGetsMovesForEachTry shows; without them the help_moves case
        // would find none after the restart.
        Services.Resolve<ISaveStateProvider>().GameProgressSave.ModifyFailsCountByLevelName(levelId, 3);
        UseUpMoves();
        SpendAllCoins();
        FindSlide(product)!.SceneObject.Find("Buy")!.GetComponent<Button>()!.Click();
        WaitFor<LocalStoreWindow>();
        // Take is not pressed in the store window. The purchase is written to the store's file as
        // unfinished instead, so that the next start has to find and deliver it.
        File.WriteAllText(
            Path.Combine(Services.Resolve<IPersistentDataPathManager>().PersistentDataPath, "store.json"), $$$"""{"Unfinished": {"transaction": "{{{product}}}"}}""");
        // The second start shows that the delivery is not repeated: the 900 coins of offer_coins
        // are still 900 then, not 1800.
        for (var start = 0; start < 2; start++)
        {
            KillAndStartGame();
            WaitForHome();
            Assert.Equal(coinsInIt, Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue);
            Assert.Equal(movesInIt, ((IHotOffersSave)Services.Resolve<ISaveStateProvider>().HotOffersSave).GetExtraMovesByLevelName(levelId));
        }
        PlayLevel();
        UseUpMoves();
        // The delivered coins have to go again, or the slide might be missing merely because the
        // player can pay.
        SpendAllCoins();
        Assert.Null(FindSlide(product));
    }

    [Fact]
    public void WhoFailsALevelAgainAndAgainGetsMoreForTheSamePrice()
    {
        WaitForHome();
        StartAfterLevels(2);
        WaitForHome();
        var level = Services.Resolve<ILevelsChart>().GetCurrentLevelAssetFromMain()!.Name;
        // Four failures raise what Continue brings from the 5 moves of
        // FurtherMovesAreSoldToThoseWhoCanPay to 7. They are recorded before the level starts.
        Services.Resolve<ISaveStateProvider>().GameProgressSave.ModifyFailsCountByLevelName(level, 4);
        PlayLevel();
        UseUpMoves();
        var count = WaitFor<UskoMovesOverWindow>().SceneObject.Find("Content/Continue/Disc/Count")!.GetComponent<Text>()!;
        Host.StepUntil(() => count.Value == "+7", 5);
        // What makes them special stays beside them.
        Assert.NotEmpty(count.SceneObject.Parent!.Parent!.GetComponentsInChildren<Particles>());
        Press<UskoMovesOverWindow>("Continue");
        Host.StepUntil(() => Session.CurrentMoves.Value > 0);
        Assert.Equal(7, Session.CurrentMoves.Value);
    }

    [Fact]
    public void MovesBoughtForALostLevelComeWithEachTry()
    {
        WaitForHome();
        var level = Services.Resolve<ILevelsChart>().GetCurrentLevelAssetFromMain()!.Name;
        ((IHotOffersSave)Services.Resolve<ISaveStateProvider>().HotOffersSave).ModifyExtraMovesByLevelName(level, 5);
        PlayLevel();
        AssertMovesGrow();
        LoseLevel();
        // Losing does not use up the 5 extra moves: the new session has to begin with TotalMoves +
        // 5 just as the first did.
        Press<UskoLevelExitWindow>("Replay");
        AssertMovesGrow();

        // Before the lesson takes one.
        void AssertMovesGrow() => Host.StepUntil(
            () => Services.TryResolve<IMatch3SessionInfoModule>(out var module) && module.CurrentSessionInfo is { isPlaying: true } session
                && session.CurrentMoves.Value == Services.Resolve<IMatch3Module>().LevelSession.Value!.LevelData.TotalMoves + 5,
            30);
    }

    /// <summary>
    /// A win on the main way clears the extra moves of both levels, 3 to 0. A win beside it clears
    /// those of the level won and leaves the 3 of the other.
    /// </summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 3)]
    public void MovesThatArePaidForWaitWhileLevelsBesideTheMainWayAreWon(bool isBeside, int left)
    {
        PlayLevel();
        WaitForLevel();
        IHotOffersSave save = Services.Resolve<ISaveStateProvider>().HotOffersSave;
        var module = Services.Resolve<IMatch3Module>();
        save.ModifyExtraMovesByLevelName("lost before", 3);
        save.ModifyExtraMovesByLevelName(module.CurrentLevelId!, 3);
        module.IsActiveChampionsTournament = isBeside;
        // Raises the win directly, so the outcome does not depend on how the board is played.
        module.InvokeAllTargetsIsReached();
        Assert.Equal((left, 0), (save.GetExtraMovesByLevelName("lost before"), save.GetExtraMovesByLevelName(module.CurrentLevelId!)));
    }

    [Fact]
    public void WhoCantPayIsHelpedOnceADay()
    {
        WaitForHome();
        StartAfterLevels(5);
        WaitForHome();
        SpendAllCoins();
        PlayLevel();
        UseUpMoves();
        TakeHelp();
        Host.StepUntil(() => Session.CurrentMoves.Value == 5);

        // The player is brought into the same plight once more, so a missing slide can only mean
        // that the help was used up, not that there are coins.
        SpendAllCoins();
        UseUpMoves();
        Assert.Null(WaitFor<UskoMovesOverWindow>().SceneObject.GetComponentInChildren<HotOfferInAppPurchaseItem>());
    }

    [Fact]
    public void WhoNeedsHelpAgainAndAgainGetsMovesForEachTry()
    {
        WaitForHome();
        StartAfterLevels(5);
        WaitForHome();
        SpendAllCoins();
        PlayLevel();
        WaitForLevel();
        var levelId = Services.Resolve<IMatch3Module>().CurrentLevelId!;
        Services.Resolve<ISaveStateProvider>().GameProgressSave.ModifyFailsCountByLevelName(levelId, 3);
        UseUpMoves();
        TakeHelp();
        Host.StepUntil(() => Session.CurrentMoves.Value > 0);
        IHotOffersSave save = Services.Resolve<ISaveStateProvider>().HotOffersSave;
        // These 3 moves are kept for later tries, apart from those the current try has just
        // received. Winning the level clears them, as the last step waits to see.
        Assert.Equal(3, save.GetExtraMovesByLevelName(levelId));

        WinLevel();
        Host.StepUntil(() => save.GetExtraMovesByLevelName(levelId) == 0);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWholeBoardStaysInSight(bool isPoor)
    {
        BeginOffers();
        PlayLevel();
        WaitForLevel();
        if (isPoor)
            SpendAllCoins();
        UseUpMoves();
        var window = (RectTransform)WaitFor<UskoMovesOverWindow>().Transform;
        var offers = window.SceneObject.Find("Help")!.Children;
        // Slides appear for the poor player alone, so this makes sure that the poor case really
        // has panels to measure and the other has just the window.
        Assert.Equal(isPoor, offers.Count > 0);
        foreach (var screen in (Vector2[])[new(1024, 1120), new(720, 1280), new(1920, 1080), new(1280, 1024), new(1920, 1200)])
        {
            Screen.Resize(screen);
            // The layout and the camera need some frames to follow the new size; measured at once,
            // the places could still be those of the previous screen.
            Host.Step(90);
            var camera = GameCamera.camera!;
            // The board spans from the world's origin to slot size times cells, so 9 by 8 cells of
            // size 1 would reach to (9, 8). Both ends are then projected to the screen.
            var size = Services.Resolve<BaseMatch3SceneSubmodule>().M3Settings.SlotSize * new Vector2(Session.Design.Area.Width, Session.Design.Area.Height);
            var board = Rect.FromMinMax(camera.WorldToScreen(Vector3.Zero), camera.WorldToScreen(new Vector3(size, 0)));
            Assert.True(board.X >= 0 && board.Y >= 0 && board.Max.X <= screen.X && board.Max.Y <= screen.Y, $"{board} on {screen}");
            // The window's own rectangle is tested along with the slides, so neither may reach
            // over the board.
            foreach (var panel in offers.Select(offer => (RectTransform)offer.Transform).Prepend(window))
                Assert.False(GetPlaceOnScreen(panel).Overlaps(board), $"{panel} covers {board} on {screen}");
        }
    }

    private static Rect GetPlaceOnScreen(RectTransform panel)
    {
        var corners = new Vector3[4];
        panel.GetWorldCorners(corners);
        // Corners 0 and 2 lie opposite each other and so span the panel. They go through the
        // panel's own canvas, which brings them into the same screen coordinates as the board.
        var canvas = panel.SceneObject.GetComponentInParents<Canvas>()!;
        return Rect.FromMinMax(canvas.WorldToScreen(corners[0]), canvas.WorldToScreen(corners[2]));
    }

    private void BeginOffers()
    {
        WaitForHome();
        StartAfterLevels(12);
        WaitForHome();
        var launcher = Services.Resolve<LiveOpsActionsLauncher>();
        // Offers that are already running are left out, so that none is launched twice.
        foreach (var id in new[] { "daily_offer", "weekly_offer", "special_offer_soft" }.Except(launcher.LaunchedActions.Select(action => action.ActionId)))
            launcher.LaunchAction(new LiveOpsActionLaunchData { ActionData = Services.Resolve<LiveOpsConfig>().LiveOpsActionsData.First(action => action.ActionId == id) });
    }

    /// <summary>
    /// Waits for the window, so the moves have to be used up before the call. Returns null if no
    /// slide sells the product, which one test relies on to show that it is gone.
    /// </summary>
    private HotOfferInAppPurchaseItem? FindSlide(string product) =>
        WaitFor<UskoMovesOverWindow>().SceneObject.GetComponentsInChildren<HotOfferInAppPurchaseItem>().Find(slide => slide.Offer.Item.OrvatItemId == product);

    /// <summary>
    /// Searches the whole scene for a sprite by name, so renaming the sprite would make this false
    /// everywhere.
    /// </summary>
    private static bool IsMissingMarked() => Scenes.Active.Roots.SelectMany(root => root.GetComponentsInChildren<SpriteRenderer>()).Any(mark => mark.Sprite?.Name == "wanted-frame");

    private static void SpendAllCoins()
    {
        var tokens = Services.Resolve<ITokens>();
        // Takes exactly the current balance, so 0 coins remain whatever was there before.
        tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Coin, -tokens.GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue, "test"));
    }

    /// <summary>
    /// Needs the window to be open with the help on offer. The three presses follow the purchase
    /// through the store to its confirmation, and the goods are checked by the caller.
    /// </summary>
    private void TakeHelp()
    {
        Press<UskoMovesOverWindow>("Buy");
        Press<LocalStoreWindow>("Take");
        Press<InAppPurchaseConfirmWindow>("Great");
    }

    /// <summary>
    /// Null while there is no counter in the scene, so callers can poll it with a pattern; a
    /// counter without a text named Count would throw instead.
    /// </summary>
    private static Text? FindMovesLeft() => Scenes.Active.Find<UskoMovesCounter>()?.SceneObject.GetComponentsInChildren<Text>().First(text => text.SceneObject.Name == "Count");

    private void UseUpMoves()
    {
        WaitForLevel();
        // With the count set to 1, the single move played below brings it to 0.
        Session.CurrentMoves.Value = 1;
        // Having the turn is not enough: the choice below needs at least one possible move to pick
        // from.
        Host.StepUntil(() => RandomPlayer.HasTurn && RandomPlayer.FindMoves().Count > 0, 30);
        // A strong one might win the level.
        var weakest = RandomPlayer.FindMoves().MinBy(move => move.Potencial);
        RandomPlayer.Move(weakest.From, weakest.To);
    }
}
