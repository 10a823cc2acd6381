using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.HotOffers.Impl;

/// <summary>Adds an offer to a window that sells something, if there is one for its price. Several turn in a circle.</summary>
public sealed class HotOfferInstantiator : FrameworkBehaviour<IHotOffers>
{
    [Inject] private IHotOffers _hotOffers = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private HotOfferDisplayPoint _hotOfferDisplayPoint = HotOfferDisplayPoint.BuySteps;
    [Authored] private Transform _container = null!;
    [Authored] private SceneObject? _extraMovesCarouselTemplate = null;

    /// <summary>Empty without an offer.</summary>
    public string OfferedItem { get; private set; } = "";

    protected override void OnStart()
    {
        var shop = SceneObject.RequireComponent<IPurchasableByCrystalsView>();
        var slides = _extraMovesCarouselTemplate is null ? [] : _hotOffers.GetExtraMovesCarouselSlides(shop);
        if (slides.Count > 0)
        {
            OfferedItem = slides[0].Item.AnalyticsItemId;
            var carousel = _instantiator.Create(_extraMovesCarouselTemplate!, _container.SceneObject).RequireComponent<ExtraMovesOffersCarousel>();
            foreach (var slide in slides)
                carousel.AddSlide(Create(slide, shop, carousel.Content));
        }
        else if (_hotOffers.TryGetHotOfferData(_hotOfferDisplayPoint, shop, out var offer))
        {
            OfferedItem = offer.Item.AnalyticsItemId;
            Create(offer, shop, _container.SceneObject);
        }
    }

    private RectTransform Create(HotOffer offer, IPurchasableByCrystalsView shop, SceneObject place)
    {
        var view = _instantiator.Create(offer.View, place);
        foreach (var consumer in view.GetComponents<IDataConsumer>())
            consumer.SetData(new DataProvider(offer, offer.Item, offer.Action, shop));
        return (RectTransform)view.Transform;
    }
}
