using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.DeveVudodad.HotOffers;

/// <summary>An offer for this very moment.</summary>
public sealed record HotOffer(HotOfferBundle Bundle, PurchaseItemRuntimeData Item, SceneObject View);
