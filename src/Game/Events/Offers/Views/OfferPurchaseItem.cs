using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Something that an offer's own window sells.</summary>
public class OfferPurchaseItem : ActionPurchaseItem
{
    // Only the bank has somebody who would hear it.
    protected override bool NeedFireInAppPackagePurchaseSignal => false;
}
