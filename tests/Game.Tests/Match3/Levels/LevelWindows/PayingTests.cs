/*
 * Follows a player without lives who tries to enter a level, once paying for a refill and once
 * going home instead. LoseLives must come before PlayLevel, so that the refill window opens in
 * place of the level. The balance before and after tells whether a press was taken as a purchase.
 */
using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.LevelSelectors;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.LevelWindows;

/// <summary>Whoever has no life left, or no move, and money.</summary>
public sealed class PayingTests : GameTest
{
    private static int Coins => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue;

    [Fact]
    public void WhoPaysForLivesIsInTheLevelAndWhoOnlyPressesOnPaysNothing()
    {
        WaitForHome();
        StartAfterLevels(5);
        OpenNextLevel();
        LoseLives();
        var tokens = Services.Resolve<ITokens>();
        tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Coin, 2000, "test"));
        var coins = Coins;

        PlayLevel();
        Button? refill = null;
        // Until the refill button exists the taps go to the middle of the screen, and from then on
        // straight at it. Thirty taps, 4 frames apart, imitate a player who keeps pressing and
        // must not buy by accident.
        for (var press = 0; press < 30; press++)
        {
            refill ??= Scenes.Active.Find<BuyFullLife>()?.SceneObject.GetComponentsInChildren<Button>().First(button => button.SceneObject.Name == "Refill");
            Host.Input.Tap(refill is null ? Screen.Size / 2 : PlaceOf(refill.SceneObject));
            Host.Step(4);
        }
        Host.Step(60);
        var place = PlaceOf(refill!.SceneObject);
        // A press that slides 60 to the side is a drag and must not buy either.
        Host.Input.Drag(place, place + new Vector2(60, 0));
        Host.Step(60);
        Assert.Equal(coins, Coins);

        // A single calm tap does buy: 600 coins go, and the level opens without another press.
        Host.Input.Tap(place);
        WaitForLevel();
        Assert.Equal(coins - 600, Coins);
    }

    /// <summary>Or the next loss would be one for the wish, whatever is played.</summary>
    [Fact]
    public void WhoDoesNotPayForLivesHasChosenNothing()
    {
        WaitForHome();
        StartAfterLevels(5);
        OpenNextLevel();
        LoseLives();
        PlayLevel();
        Host.StepUntil(() => Scenes.Active.Find<BuyFullLife>() is not null);
        WaitForHome();
        // The goal chosen on the way in has to be dropped on the way out.
        Assert.Null(Services.Resolve<ILevelSelectors>().CurrentSelectedLevelGoal.Value);
    }

    private static void LoseLives()
    {
        var tokens = Services.Resolve<ITokens>();
        tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Life, -tokens.GetTokenById((int)TokenId.Life)!.Amount.CurrentValue, "test"));
    }
}
