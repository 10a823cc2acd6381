using Orvat.Framework;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>Adds an offer to a window that sells something, if there is one for its price.</summary>
public sealed class HotOfferInstantiator : FrameworkBehaviour<IHotOffers>
{
    [Inject] private IHotOffers _hotOffers = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private HotOfferDisplayPoint _hotOfferDisplayPoint = HotOfferDisplayPoint.BuySteps;
    [Authored] private Transform _container = null!;

    /// <summary>Empty without an offer.</summary>
    public string OfferedItem { get; private set; } = "";

    protected override void OnStart()
    {
        var shop = SceneObject.RequireComponent<IPurchasableByCrystalsView>();
        if (!_hotOffers.TryGetHotOfferData(_hotOfferDisplayPoint, shop, out var offer))
            return;
        OfferedItem = offer.Item.AnalyticsItemId;
        foreach (var consumer in _instantiator.Create(offer.View, _container.SceneObject).GetComponents<IDataConsumer>())
            consumer.SetData(new DataProvider(offer, offer.Item, shop));
    }
}
