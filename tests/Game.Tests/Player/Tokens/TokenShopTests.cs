/*
 * Plays the running game to check the way from lacking a token to the shop that sells it and back,
 * from home, before and after a level, and in the middle of one. Each test fixes the balances with
 * Set, then presses buttons in the windows that open and waits for the next window or state. Calls
 * that show a shop are not awaited, because the test itself has to press the buttons in that shop.
 * Signals gathered from the SignalBus show what is reported about visits.
 */
using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.Match3.Data;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.Tokens;

/// <summary>Whoever lacks something is led to where it is sold, and back.</summary>
public sealed class TokenShopTests : GameTest
{
    /// <summary>
    /// Asks Services at each use, so no reference is kept from before StartAfterLevels.
    /// </summary>
    private static ITokens Tokens => Services.Resolve<ITokens>();

    [Fact]
    public void WithoutALifeAndWithoutCoinsTheWayIntoTheLevelLeadsThroughBothShops()
    {
        WaitForHome();
        var (refill, pack) = (OffersOf(TokenId.Life)[0], OffersOf(TokenId.Coin)[1]);
        Set(TokenId.Life, 0);
        Set(TokenId.Coin, 0);
        // Exactly the price of the second coin pack, so buying it must leave no crystals.
        Set(TokenId.Crystal, pack.PriceItemData.Amount);
        OpenNextLevel();
        Press<LevelDialogController>("Play");
        Press<BuyFullLife>("Refill");
        // The refill cannot be paid without coins, so pressing it leads here. Once the pack is
        // bought the refill goes through without another press, and the level dialog returns.
        BuySecondPack();

        WaitFor<LevelDialogController>();
        Assert.Equal((5, pack.PurchaseItemData!.Amount - refill.PriceItemData.Amount, 0), (Amount(TokenId.Life), Amount(TokenId.Coin), Amount(TokenId.Crystal)));
        Press<LevelDialogController>("Play");
        WaitForLevel();
    }

    [Fact]
    public void EndlessLivesTellTheSameTimeWhereverTheyStand()
    {
        WaitForHome();
        var hud = Scenes.Active.Find<LifeCounterHud>()!.SceneObject;
        // What a window still holds out is theirs, but not seen before they take it.
        var gift = Tokens.CreateTransaction((int)TokenId.LivesUnlimited, 61, "test");
        Assert.Equal("Full", hud.Find("Amount")!.GetComponent<Text>()!.Value);
        Tokens.CarryOut(gift);
        hud.RequireComponent<Button>().Click();
        var window = WaitFor<BuyFullLife>().SceneObject;
        // The counter and the window each write the 61 minutes themselves, and must agree on the
        // text.
        Assert.Equal(("1h 1m", "1h 1m"), (hud.Find("Amount")!.GetComponent<Text>()!.Value, window.Find("Content/Card/Time")!.GetComponent<Text>()!.Value));
    }

    [Fact]
    public void WhoLosesTheLastLifeBuysAllBackAndTriesAgain()
    {
        WaitForHome();
        // The first goal costs none.
        StartAfterLevels(1);
        WaitForHome();
        Set(TokenId.Life, 1);
        PlayLevel();
        LoseLevel();
        var window = WaitFor<UskoLevelExitWindow>().SceneObject;
        // The lost life is shown breaking first, and Replay is pressed only when its halves are
        // visible.
        Host.StepUntil(() => window.GetComponentInChildren<LostLife>()?.SceneObject.Find("Halves") is { IsActive: true });
        Press<UskoLevelExitWindow>("Replay");
        // With no life left, Replay opens the refill instead of the level, so it has to be pressed
        // again after buying.
        Assert.Equal(0, Amount(TokenId.Life));
        Press<BuyFullLife>("Refill");
        Press<UskoLevelExitWindow>("Replay");
        WaitForLevel();
        // All five are still there inside the level, so starting it has not taken one.
        Assert.Equal(5, Amount(TokenId.Life));
    }

    [Fact]
    public void LivesThatCameBackMeanwhileAreNotSold()
    {
        WaitForHome();
        Set(TokenId.Life, 4);
        Set(TokenId.Coin, 0);
        Tokens.ShowShopWindowByTokenId((int)TokenId.Life, null, "").Forget();
        Press<BuyFullLife>("Refill");
        WaitFor<TokenItemsShopWindow>();
        // While the coin shop is open the lives fill up and the coins arrive. The refill that was
        // waiting for coins must now be dropped, and the 1000 stay whole.
        Set(TokenId.Life, 5);
        Set(TokenId.Coin, 1000);
        Press<TokenItemsShopWindow>("Close");

        Host.StepUntil(() => IsFreeAtHome);
        Assert.Equal(1000, Amount(TokenId.Coin));
    }

    [Fact]
    public void WhoComesBackToTheLivesFromTheBankIsToldOfTwice()
    {
        WaitForHome();
        Set(TokenId.Life, 2);
        var visits = new List<OnLivesShopCloseSignal>();
        Services.Resolve<SignalBus>().Subscribe<OnLivesShopCloseSignal>(visits.Add);
        Tokens.ShowShopWindowByTokenId((int)TokenId.Life, null, "").Forget();
        WaitFor<BuyFullLife>();
        // Going to the bank ends the first visit to the lives shop, reported as hard_bank with
        // nothing bought. Closing the bank begins a second visit, which ends by itself after 3
        // lives, from 2 up to 5.
        Services.Resolve<IInAppPurchasesModule>().ShowShopWindowByTokenId((int)TokenId.Crystal, null).Forget();
        Press<InAppPurchasesWindow>("Close");
        Press<BuyFullLife>("Refill");

        Host.StepUntil(() => IsFreeAtHome);
        Assert.Equal([("map", "hard_bank", 0), ("map", "auto", 3)], visits.Select(visit => (visit.From, visit.Exit, visit.Buy)));
    }

    [Fact]
    public void ABoosterIsBoughtInTheMiddleOfALevelWhichWaits()
    {
        WaitForHome();
        Set(TokenId.HammerBooster, 0);
        Set(TokenId.Coin, 0);
        Set(TokenId.Crystal, 1000);
        Services.Resolve<ISaveStateProvider>().BoosterSave.SetBoosterUnlocked((int)Match3BoosterId.Hammer, true);
        PlayLevel();
        WaitForLevel();
        var isPaused = false;
        Services.Resolve<SignalBus>().Subscribe<GamePauseChangedSignal>(signal => isPaused = signal.IsPaused);
        var exits = new List<string>();
        Services.Resolve<SignalBus>().Subscribe<OnDlgQuickBuyCloseSignal>(signal => exits.Add(signal.Exit));
        PressBeside<HammerBoosterNode>();
        Press<BoosterPurchaseWindow>("Buy");
        WaitFor<TokenItemsShopWindow>();
        // The pause has to hold while one shop gives way to the other, not only under the first
        // window.
        Assert.True(isPaused);
        BuySecondPack();

        Host.StepUntil(() => !isPaused);
        Assert.Equal(3, Amount(TokenId.HammerBooster));
        // The window was left for the coins' shop, and buys before it is seen again: one visit, one report.
        Assert.Equal(["unknown"], exits);
        var scene = Services.Resolve<Match3SceneSubmodule>();
        // The bought booster is already selected, so the player can aim without pressing its
        // button again.
        Assert.Equal((int)Match3BoosterId.Hammer, scene.SelectedBoosterId.CurrentValue);
        // Whoever pressed the button once too often has not aimed yet.
        var slot = Services.Resolve<Slots>().All.Find(slot => slot.Chip is ColorChip)!;
        scene.InvokeSlotTap(slot);
        // A tap straight after the purchase is ignored and leaves 3; the same tap 40 steps later
        // spends one.
        Assert.Equal(3, Amount(TokenId.HammerBooster));
        Host.Step(40);
        scene.InvokeSlotTap(slot);
        Assert.Equal(2, Amount(TokenId.HammerBooster));
    }

    [Fact]
    public void WhoHasNoHammerMayTakeWhatIsAtHand()
    {
        WaitForHome();
        Set(TokenId.HammerBooster, 0);
        Set(TokenId.HorizontalBooster, 2);
        foreach (var booster in new[] { Match3BoosterId.Hammer, Match3BoosterId.HorizontalBooster })
            Services.Resolve<ISaveStateProvider>().BoosterSave.SetBoosterUnlocked((int)booster, true);
        PlayLevel();
        WaitForLevel();
        PressBeside<HammerBoosterNode>();
        // The purchase window also offers a booster the player still has, here the horizontal one.
        // Clicking it selects that booster and closes the window without a purchase.
        WaitFor<BoosterPurchaseWindow>().SceneObject.GetComponentInChildren<TokenButton>()!.GetComponent<Button>()!.Click();
        Host.StepUntil(() => Services.Resolve<Match3SceneSubmodule>().SelectedBoosterId.CurrentValue == (int)Match3BoosterId.HorizontalBooster);
        Assert.False(IsOpen<BoosterPurchaseWindow>());
    }

    /// <summary>
    /// Keeps the provider's order, which the first test relies on when it picks offers by index.
    /// </summary>
    private static TokensShopRuntimeData[] OffersOf(TokenId id) =>
        Array.FindAll(Services.Resolve<ShopResourcesProvider>().InitializedShopRuntimeData, item => item.IsActive && item.PurchaseItemData?.TokenId == (int)id);

    /// <summary>
    /// Takes the second package in the window. The first test expects it to be the second offer
    /// from OffersOf, so the two orders must match.
    /// </summary>
    private void BuySecondPack() =>
        WaitFor<TokenItemsShopWindow>().SceneObject.GetComponentsInChildren<TokenItemsPackage>()[1].SceneObject.Find("Buy")!.GetComponent<Button>()!.Click();

    private static int Amount(TokenId id) => Tokens.GetTokenById((int)id)!.Amount.CurrentValue;

    /// <summary>
    /// Transactions carry differences, so the target is reached from the present amount: 0 from 5
    /// lives creates -5.
    /// </summary>
    private static void Set(TokenId id, int amount) => Tokens.CarryOut(Tokens.CreateTransaction((int)id, amount - Amount(id), "test"));
}
