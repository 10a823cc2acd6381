using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens.Shop.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Shows all bundles, also those that the player has taken.</summary>
public sealed class VorqOfferWindow : FrameworkBehaviour<InAppPurchasesModule>, IDataConsumer
{
    public const string ANALYTICS_FROM = "dlg_offer";

    [Authored] private ShopContentFactory _container = null!;
    [Authored] private SceneObject _card = null!;

    private VorqOfferAction _action = null!;

    public void SetData(IDataProvider? dataProvider) => _action = dataProvider!.GetData<VorqOfferAction>()!;

    protected override void OnStart() =>
        _container.SetData([.. _action.GetItems().Select(item => new ShopFactoryData(new DataProvider(item, _action, ANALYTICS_FROM), _card))]);
}
