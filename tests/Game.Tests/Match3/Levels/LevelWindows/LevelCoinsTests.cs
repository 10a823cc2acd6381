/*
 * Plays a level with random moves until it has collected coins, then checks that they reach the
 * player's balance and are shown correctly on the way. Both tests begin with PlayUntilCoinsArrive,
 * which returns the running session whose scores are compared with the token balance or with the
 * counter's text. The win test goes on to WatchCounterGrow, which steps through the final blast
 * and checks the counter as it goes.
 */
using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Workbench.Levels;

namespace Game.Tests.LevelWindows;

/// <summary>The way of the coins, from the board into the save.</summary>
public sealed class LevelCoinsTests : GameTest
{
    private static int Coins => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue;

    [Fact]
    public void CoinsArePaidWithTheWinAndThereAfterARestart()
    {
        var session = PlayUntilCoinsArrive();
        var before = Coins;
        var earned = 0;
        // Read while the win is being raised, so the handler has to be in place before the targets
        // are completed; otherwise earned would stay 0.
        Services.Resolve<IMatch3Module>().OnSessionWin += _ => earned = session.CollectedResourcesScores + session.CollectedScoresByBomb;
        Session.CurrentMoves.Value = 4;
        Host.StepUntil(RandomPlayer.TryMove, 30);
        Session.CompleteAllTargets();
        WatchCounterGrow();
        WaitFor<UskoWellDoneDialog>();
        Assert.True(session.CollectedScoresByBomb > 0, "the final blast earned nothing");
        Assert.Equal(before + earned, Coins);

        StartGame();
        WaitForHome();
        Assert.Equal(before + earned, Coins);
    }

    [Fact]
    public void TheLevelsCounterShowsWhatThePlayerHasAndApartFromItWhatTheLevelBrought()
    {
        var session = PlayUntilCoinsArrive();
        var counter = Scenes.Active.Find<M3SoftCurrencyCounter>()!.SceneObject;
        var text = TextOf(counter);
        Assert.Equal(("1 000", $"+{session.CollectedResourcesScores}"), (text.Value, counter.Find("Tag/Unpaid/Label")!.GetComponent<Text>()!.Value));

        var tokens = Services.Resolve<ITokens>();
        // The counter is switched off while 900 are taken away, so on its return it has to read
        // the balance afresh: 1000 - 900 = 100.
        counter.SetActive(false);
        tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Coin, -900, "test"));
        counter.SetActive(true);
        Assert.Equal("100", text.Value);
        // What lies in a chest is seen once that is open.
        var chest = tokens.CreateTransaction((int)TokenId.Coin, 50, "test");
        counter.SetActive(false);
        counter.SetActive(true);
        Assert.Equal("100", text.Value);
        // Creating the transaction changed nothing on the counter; carrying it out does, 100 + 50
        // = 150, once the steps below have given the text time to follow.
        tokens.CarryOut(chest);
        Host.Step(60);
        Assert.Equal("150", text.Value);
    }

    private static Text TextOf(SceneObject counter) => counter.Find("Tag/Amount")!.GetComponent<Text>()!;

    /// <summary>Until the final blast is over. Whatever is paid meanwhile, players only see coins arrive.</summary>
    private void WatchCounterGrow()
    {
        var match3 = Services.Resolve<IMatch3Module>();
        var text = TextOf(Scenes.Active.Find<M3SoftCurrencyCounter>()!.SceneObject);
        var shown = 0;
        Host.StepUntil(
            () =>
            {
                // Thousands are set apart by a space, so "1 000" has to become "1000" before it is
                // parsed.
                var now = int.Parse(text.Value.Replace(" ", ""));
                Assert.True(now >= shown, $"the counter fell from {shown} to {now}");
                shown = now;
                return match3.IsSessionEnded;
            },
            60);
    }

    private ILevelSession PlayUntilCoinsArrive()
    {
        PlayLevel();
        WaitForLevel();
        var session = Services.Resolve<IMatch3Module>().LevelSession.Value!;
        while (session.CollectedResourcesScores == 0)
            Host.StepUntil(RandomPlayer.TryMove, 30);
        // The board has to come to rest first, or the sum could still change between reading the
        // session and reading the counter.
        Host.StepUntil(() => RandomPlayer.HasTurn, 30);
        Host.Step(60);
        return session;
    }
}
