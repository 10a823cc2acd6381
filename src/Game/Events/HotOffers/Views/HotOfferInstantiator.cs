using Orvat.DeveVudodad.Ads;
using Orvat.Framework;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>Adds an offer to a window that sells something: a life for those who have none, or whatever helps to pay its price.</summary>
public sealed class HotOfferInstantiator : FrameworkBehaviour<IHotOffers>
{
    [Inject] private IHotOffers _hotOffers = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject(Optional = true)] private LivesForAdsViewPointPresenter? _livesForAds = null;
    [Inject(Optional = true)] private AdsResourcesProvider? _ads = null;

    [Authored] private HotOfferDisplayPoint _hotOfferDisplayPoint = HotOfferDisplayPoint.BuySteps;
    [Authored] private Transform _container = null!;

    /// <summary>Empty without an offer.</summary>
    public string OfferedItem { get; private set; } = "";

    protected override void OnStart()
    {
        var shop = SceneObject.RequireComponent<IPurchasableByCrystalsView>();
        if (_hotOfferDisplayPoint == HotOfferDisplayPoint.BuyLife && IsLifeOffered() && _ads!.LivesInShop.Load() is { } lives)
        {
            Place(lives, shop);
        }
        else if (_hotOffers.TryGetHotOfferData(_hotOfferDisplayPoint, shop, out var offer))
        {
            OfferedItem = offer.Item.AnalyticsItemId;
            Place(offer.View, offer, offer.Item, shop);
        }
    }

    private bool IsLifeOffered()
    {
        _livesForAds?.UpdateState();
        return _livesForAds is { IsActive.CurrentValue: true, IsPermitted.CurrentValue: true };
    }

    private void Place(SceneObject view, params object[] data)
    {
        foreach (var consumer in _instantiator.Create(view, _container.SceneObject).GetComponents<IDataConsumer>())
            consumer.SetData(new DataProvider(data));
    }
}
