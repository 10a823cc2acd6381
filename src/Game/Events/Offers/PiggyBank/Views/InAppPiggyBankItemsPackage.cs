using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Sells the piñata, which the player breaks then, and sees what they have got.</summary>
public class InAppPiggyBankItemsPackage : ActionPurchaseItem
{
    [Inject] private InAppPurchasesModule _purchases = null!;
    [Authored] private AssetReference<SceneObject> _pinataBuyView = new();

    protected PiggyBankAction Pinata => (PiggyBankAction)Action;

    protected override Task ShowPurchaseConfirmWindow(ITransaction[] transactions) =>
        _purchases.ShowCustomPurchaseConfirmWindow(transactions, _pinataBuyView, hidePreviousView: false, new DataProvider(Pinata));
}
