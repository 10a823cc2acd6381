using Game.Tests.LevelWindows;
using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.LevelWindows.Impl;
using Workbench.Levels;

namespace Game.Tests.Cascades;

public sealed class CascadeTests : GameTest
{
    private static ICascade Cascade => Services.Resolve<ICascade>();

    private static int Coins => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue;

    [Fact]
    public void PointsOfAWonLevelAreKeptAndPaidOnce()
    {
        WaitForHome();
        Launch();
        PlayLevel();
        WaitForLevel();
        while (!GetCounter().HasProgress)
            Host.StepUntil(RandomPlayer.TryMove, 30);
        var counted = int.Parse(GetCounter().LostText);
        Assert.Equal(0, Cascade.Collected);
        WinLevel();
        WaitFor<UskoWellDoneDialog>();
        Host.Step(10);
        var collected = Cascade.Collected;
        Assert.True(collected >= counted);
        Assert.Equal(collected, Cascade.GetReplenishData().ResultAdd);

        Cascade.AddCollected(30);
        CloseAndStartGame();
        WaitForHome();
        Assert.Equal(collected + 30, Cascade.Collected);
        var coins = Coins;
        var action = Services.Resolve<ILiveOpsActionLauncher>().GetLaunchedLiveOpsAction("cascades")!;
        action.Finish();
        Assert.Equal(coins + 50, Coins);
        Assert.Empty(Cascade.GiveReward(0));
        Assert.Equal(0, Cascade.Collected);
    }

    private static BaseLiveOpsAction Launch() => Services.Resolve<LiveOpsActionsLauncher>().LaunchAction(new()
    {
        ActionData = new() { ActionId = "cascade_apples", ActionType = "cascades", Duration = "2880" },
    })!;

    private static ICascadeCounter GetCounter() => Services.Resolve<ICascadeCounter>();
}
