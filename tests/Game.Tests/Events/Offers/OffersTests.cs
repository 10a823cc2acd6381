using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Offers.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Gui;

namespace Game.Tests.Offers;

/// <summary>Offers with a window of their own.</summary>
public sealed class OffersTests : GameTest
{
    private static int Crystals => Services.Resolve<ITokens>().GetTokenById((int)TokenId.Crystal)!.Amount.CurrentValue;

    private static LiveOpsActionsLauncher Launcher => Services.Resolve<LiveOpsActionsLauncher>();

    [Fact]
    public void ANewPlayerHasAGoodStartOnce()
    {
        Begin(SpecialOfferAction.STARTER_PACK_ACTION_ID);
        var crystals = Crystals;
        Press<OfferWindow>("Buy");
        Press<LocalStoreWindow>("Take");
        Press<InAppPurchaseConfirmWindow>("Great");
        WaitForHome();
        Assert.Equal(crystals + 20, Crystals);
        Assert.DoesNotContain(Launcher.LaunchedActions, action => action.ActionId == SpecialOfferAction.STARTER_PACK_ACTION_ID);
    }

    /// <summary>Its window is open.</summary>
    private void Begin(string actionId)
    {
        WaitForHome();
        StartAfterLevels(12);
        WaitForHome();
        var data = Services.Resolve<LiveOpsConfig>().LiveOpsActionsData.First(action => action.ActionId == actionId);
        var offer = Launcher.LaunchedActions.FirstOrDefault(action => action.ActionId == actionId) ?? Launcher.LaunchAction(new LiveOpsActionLaunchData { ActionData = data })!;
        offer.ShowWindowAsync(new OfferWindowAnalyticsData(""), needWaitForViewStackRelease: true, hidePreviousView: true, LayersId.Main).Forget();
        WaitFor<OfferWindow>();
    }
}
