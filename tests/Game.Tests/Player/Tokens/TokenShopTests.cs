using Engine.Injection;
using Engine.UI;
using Game.Tests.LevelWindows;
using Orvat.DeveVudodad.Match3.Data;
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
    private const int CheapestPackPrice = 100;

    private static ITokens Tokens => Services.Resolve<ITokens>();

    [Fact]
    public void WithoutALifeAndWithoutCoinsTheWayIntoTheLevelLeadsThroughBothShops()
    {
        WaitForHome();
        Set(TokenId.Life, 0);
        Set(TokenId.Coin, 0);
        Set(TokenId.Crystal, CheapestPackPrice);
        OpenNextLevel();
        Press<LevelDialogController>("Play");
        Press<BuyFullLife>("Refill");
        WaitFor<TokenItemsShopWindow>();
        Scenes.Active.Find<TokenItemsPackage>()!.SceneObject.Find("Buy")!.GetComponent<Button>()!.Click();

        WaitFor<LevelDialogController>();
        Assert.Equal((5, 400, 0), (Amount(TokenId.Life), Amount(TokenId.Coin), Amount(TokenId.Crystal)));
        Press<LevelDialogController>("Play");
        WaitForLevel();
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
        Set(TokenId.Life, 5);
        Set(TokenId.Coin, 1000);
        Press<TokenItemsShopWindow>("Close");

        Host.StepUntil(() => IsFreeAtHome);
        Assert.Equal(1000, Amount(TokenId.Coin));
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
        PressBeside<HammerBoosterNode>();
        Press<BoosterPurchaseWindow>("Buy");
        var shop = WaitFor<TokenItemsShopWindow>();
        Assert.True(isPaused);
        shop.SceneObject.GetComponentInChildren<TokenItemsPackage>()!.SceneObject.Find("Buy")!.GetComponent<Button>()!.Click();

        Host.StepUntil(() => !isPaused);
        Assert.Equal(3, Amount(TokenId.HammerBooster));
        Assert.Equal((int)Match3BoosterId.Hammer, Services.Resolve<Match3SceneSubmodule>().SelectedBoosterId.CurrentValue);
    }

    private static int Amount(TokenId id) => Tokens.GetTokenById((int)id)!.Amount.CurrentValue;

    private static void Set(TokenId id, int amount) => Tokens.CarryOut(Tokens.CreateTransaction((int)id, amount - Amount(id), "test"));
}
