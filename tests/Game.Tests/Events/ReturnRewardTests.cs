using Orvat.DeveVudodad.ReturnReward.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Saves;

namespace Game.Tests.Events;

public sealed class ReturnRewardTests : GameTest
{
    private const int Reward = 100;

    [Fact]
    public void WhoComesBackAfterSomeDaysIsGivenSomethingOnce()
    {
        WaitForHome();
        StartAfterLevels(4);
        WaitForHome();
        Host.Clock.Now += TimeSpan.FromDays(2.9);
        CloseAndStartGame();
        WaitForHome();
        Assert.Null(Scenes.Active.Find<ReturnRewardWindow>());
        var coins = Coins;

        CloseAndStartGame();
        Host.Clock.Now += TimeSpan.FromDays(3.1);
        KillAndStartGame();
        Press<ReturnRewardWindow>("Thanks");
        WaitForHome();
        Assert.Equal(coins + Reward, Coins);

        Services.Resolve<ISaveEventDispatcher>().FireSaveSignal(SaveTrigger.M3SessionEnd);
        Host.Step(5);
        KillAndStartGame();
        WaitForHome();
        Assert.Null(Scenes.Active.Find<ReturnRewardWindow>());
        Assert.Equal(coins + Reward, Coins);
    }

    /// <summary>Otherwise nobody would be missed until the clock is as far as it was.</summary>
    [Fact]
    public void WhoseClockWasAheadIsMissedAgain()
    {
        WaitForHome();
        StartAfterLevels(4);
        WaitForHome();
        var now = Host.Clock.Now;
        CloseAndStartGameAt(now.AddYears(1));
        Press<ReturnRewardWindow>("Thanks");
        WaitForHome();
        CloseAndStartGameAt(now);
        WaitForHome();
        CloseAndStartGameAt(now.AddDays(4));
        WaitFor<ReturnRewardWindow>();
    }

    private static int Coins => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue;
}
