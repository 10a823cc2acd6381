using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.WhatsNew.Impl;
using Orvat.HollinOfUsko.Saves;

namespace Game.Tests.Story;

public sealed class WhatsNewTests : GameTest
{
    [Fact]
    public void AnUpdateTellsItsNewsUntilSomebodyHasReadItAndPaysOnce()
    {
        WaitForHome();
        var coins = Coins;
        Services.Resolve<ISaveStateProvider>().GetSave().CurrentGameVersion = "0.9.0";
        CloseAndStartGame();
        WaitFor<WhatsNewWindow>();
        KillAndStartGame();
        Press<WhatsNewWindow>("Continue");
        Host.Step(2);
        KillAndStartGame();
        WaitForHome();
        Assert.Equal(coins + 100, Coins);
        Assert.Null(Scenes.Active.Find<WhatsNewWindow>());
    }

    private static int Coins => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue;
}
