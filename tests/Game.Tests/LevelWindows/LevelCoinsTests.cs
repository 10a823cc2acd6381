using Engine.UI;
using Gallery.Levels;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.LevelWindows;

/// <summary>The way of the coins, from the board into the save.</summary>
public sealed class LevelCoinsTests : GameTest
{
    private static int Coins => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue;

    private static M3SoftCurrencyCounter Counter => Scenes.Active.Find<M3SoftCurrencyCounter>()!;

    private static int ShownCoins => int.Parse(Counter.SceneObject.Find("Tag/Amount")!.GetComponent<Text>()!.Value.Replace(" ", ""));

    [Fact]
    public void CoinsFlyToTheirCounterAndArePaidWithTheWin()
    {
        Press<LevelDialogController>("Play");
        WaitForLevel();
        var before = Coins;
        var match3 = Services.Resolve<IMatch3Module>();
        var session = match3.LevelSession.Value!;
        var earned = 0;
        match3.OnSessionWin += _ => earned = session.CollectedResourcesScores + session.CollectedScoresByBomb;
        while (session.CollectedResourcesScores == 0)
            Host.StepUntil(RandomPlayer.TryMove, 30);
        Host.StepUntil(() => RandomPlayer.HasTurn, 30);
        Host.Step(60);
        Assert.Equal((before, before + session.CollectedResourcesScores), (Coins, ShownCoins));

        Session.CurrentMoves.Value = 4;
        Session.CompleteAllTargets();
        RandomPlayer.TryMove();
        WaitFor<UskoWellDoneDialog>();
        Assert.True(session.CollectedScoresByBomb > 0, "the final blast earned nothing");
        Assert.Equal(before + earned, Coins);

        StartGame();
        WaitFor<LevelDialogController>();
        Assert.Equal(before + earned, Coins);
    }
}
