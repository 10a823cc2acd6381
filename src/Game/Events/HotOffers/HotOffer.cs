using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.DeveVudodad.HotOffers;

/// <summary>An offer for this very moment.</summary>
/// <param name="Bundle">None for what an event sells.</param>
/// <param name="Action">The event.</param>
public sealed record HotOffer(HotOfferBundle? Bundle, PurchaseItemRuntimeData Item, SceneObject View, BaseLiveOpsAction? Action = null)
{
    /// <summary>They come with each try of the level until it is won.</summary>
    public int ExtraMovesCount => Bundle?.ExtraMovesCount ?? 0;
}
