using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.Gifts;
using Orvat.DeveVudodad.Gifts.Impl;
using Orvat.DeveVudodad.Nakama;
using Orvat.DeveVudodad.Tokens;
using Orvat.HollinOfUsko.Gifts;
using Orvat.HollinOfUsko.Localization;
using Orvat.HollinOfUsko.Localization.Data;

namespace Game.Tests.GameServer;

/// <summary>A game at home, with nobody's server but its own.</summary>
public sealed class SignInTests : GameTest
{
    private static INakamaModule Server => Services.Resolve<INakamaModule>();

    private static string ServerFile => Path.Combine(Orvat.Framework.OrvatDataPath.PersistentDataPath, "server", "server.json");

    [Fact]
    public void EachStartEndsWithTheSameAccount()
    {
        WaitUntilSignedIn();
        var id = Server.Account.UserId;
        CloseAndStartGame();
        WaitUntilSignedIn();
        Assert.Equal(id, Server.Account.UserId);

        // A lost file costs the running contests and nothing else.
        File.Delete(ServerFile);
        KillAndStartGame();
        WaitUntilSignedIn();
        Assert.NotEqual(id, Server.Account.UserId);
        Assert.Contains($"{Services.Resolve<Orvat.Framework.User.IUser>().UserData.UserId}", Server.Account.Email);
    }

    [Fact]
    public void NoLogTellsWhatOpensTheAccount()
    {
        WaitUntilSignedIn();
        var user = Services.Resolve<Orvat.Framework.User.IUser>().UserData;
        var login = Server.Session.NativeSession!;
        foreach (var secret in new[] { user.Password, login.AuthToken, login.RefreshToken, Keychain.GetValue("nakama.loginId") })
        {
            Assert.NotEmpty(secret);
            Assert.DoesNotContain(Host.LogLines, line => line.Contains(secret));
        }
        Assert.NotEqual(Device.Id, Keychain.GetValue("nakama.loginId"));
    }

    [Fact]
    public void AParcelIsPaidOnceThoughItsButtonIsPressedTwice()
    {
        WaitForHome();
        WaitUntilSignedIn();
        Host.Clock.Now += TimeSpan.FromDays(2.5);
        KillAndStartGame();
        var coins = Coins;
        var take = WaitFor<GiftsWindow>().SceneObject.GetComponentsInChildren<Button>().First(button => button.SceneObject.Name == "Take");
        take.Click();
        take.Click();
        WaitForHome();
        Assert.Equal(coins + 200, Coins);

        KillAndStartGame();
        WaitForHome();
        WaitUntilSignedIn();
        Assert.Empty(Services.Resolve<IGiftsModule>().GiftsToGive);
        Assert.Equal(coins + 200, Coins);
    }

    [Fact]
    public void AParcelThatWaitsSpeaksThePlayersLanguage()
    {
        WaitForHome();
        WaitUntilSignedIn();
        Host.Clock.Now += TimeSpan.FromDays(2.5);
        KillAndStartGame();
        Gift? parcel = null;
        Host.StepUntil(() => SceneContext.Latest is not null && Services.TryResolve<IGiftsModule>(out var gifts) && (parcel = gifts.GiftsToGive.FirstOrDefault()) is not null);
        Services.Resolve<ILocalizer>().SetNewLocale((int)Language.De);
        Host.StepUntil(() => parcel!.Message.StartsWith("Jetzt", StringComparison.Ordinal));
        Assert.Single(Services.Resolve<IGiftsModule>().GiftsToGive);
    }

    private static int Coins => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Coin)!.Amount.CurrentValue;

    private void WaitUntilSignedIn() =>
        Host.StepUntil(() => SceneContext.Latest is not null && Services.TryResolve<INakamaModule>(out var server) && server.IsAuthenticated);
}
