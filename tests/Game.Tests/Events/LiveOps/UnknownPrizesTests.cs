using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Offers.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Impl;
using Orvat.HollinOfUsko.StarsChallege;

namespace Game.Tests.LiveOps;

public sealed class UnknownPrizesTests : GameTest
{
    private static int Coins => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue;

    /// <summary>A newer version began the event, with a prize in front of the others that this one doesn't know.</summary>
    [Theory]
    [InlineData("battle_pass", 30)]
    [InlineData("stars_challenge", 20)]
    [InlineData("chain_offer", 30)]
    public void DontCostThePlayerTheOthers(string id, int known)
    {
        WaitForHome();
        var begun = BeginEvent(id);
        var state = begun.GetSaveData();
        begun.Finish();
        state.ActionStateJson = state.ActionStateJson.Replace("[{\"_id\":", "[{\"_id\":999,\"_amount\":1},{\"_id\":");
        var coins = Coins;
        var action = Services.Resolve<LiveOpsActionsLauncher>().LaunchAction(state)!;
        if (action is ChainAction chain)
            chain.CollectGift(0);
        else if (action is StarsChallengeAction)
            Services.Resolve<IStarsChallenge>().AddTokens(10);
        action.FinishUnseen();
        Assert.Equal(known, Coins - coins);
        Assert.Empty(Services.Resolve<ITokens>().Uncount([new Transaction(999, 1)]));
        Assert.Contains("999", action.GetSaveData().ActionStateJson);
    }
}
