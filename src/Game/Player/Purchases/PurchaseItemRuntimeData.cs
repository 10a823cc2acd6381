using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Something on sale for money, wherever it comes from.</summary>
public sealed class PurchaseItemRuntimeData : DefaultShopItemRuntimeData
{
    /// <summary>A pack of the bank.</summary>
    public PurchaseItemRuntimeData(IPurchasesBalanceItem balanceItem, InAppData? inAppData) : base(balanceItem)
    {
        StoreData = balanceItem.ItemStoreData;
        AnalyticsItemId = OrvatItemId;
        Price = PriceInUsd = balanceItem.DefaultPrice;
        InAppData = inAppData;
        FirstPage = balanceItem.FirstPage;
    }

    /// <summary>A hot offer.</summary>
    public PurchaseItemRuntimeData(IOfferBundle hotOffer) : base(hotOffer, showPriority: 0, isActive: false, isLargeItem: false)
    {
        StoreData = hotOffer.GetStoreData();
        AnalyticsItemId = hotOffer.BundleName;
        Price = PriceInUsd = hotOffer.GetDefaultPrice();
        Discount = hotOffer.GetDiscount();
    }

    /// <summary>An offer of a live-ops action.</summary>
    public PurchaseItemRuntimeData(
        string actionGuid,
        IOfferBundle offerBundle,
        bool isActive,
        InAppData? inAppData,
        int showPriority,
        Action? onPurchase,
        bool isLargeItem)
        : base(offerBundle, showPriority, isActive, isLargeItem)
    {
        ActionGuid = actionGuid;
        StoreData = offerBundle.GetStoreData();
        AnalyticsItemId = OrvatItemId.Length > 0 ? OrvatItemId : offerBundle.BundleName;
        Price = PriceInUsd = offerBundle.GetDefaultPrice();
        InAppData = inAppData;
        FirstPage = true;
        Discount = offerBundle.GetDiscount();
        OnPurchase = onPurchase;
    }

    /// <summary>What a saved purchase request still knows.</summary>
    public PurchaseItemRuntimeData(string actionGuid, string orvatItemId, IEnumerable<ITokensShopItemData> tokens, int purchaseTokenId)
        : base(tokens, purchaseTokenId)
    {
        ActionGuid = actionGuid;
        StoreData = new StoreData(orvatItemId);
        AnalyticsItemId = orvatItemId;
    }

    /// <summary>The run of the live-ops action that sells the item; empty if none does.</summary>
    public string ActionGuid { get; } = "";

    public IStoreData StoreData { get; }

    /// <summary>In dollars until the store tells its local price.</summary>
    public float Price { get; set; }

    /// <summary>Where in the game the purchase is made.</summary>
    public string From { get; set; } = "";

    public float PriceInUsd { get; }

    public InAppData? InAppData { get; }

    /// <summary>Whether the item is on the first page of the bank.</summary>
    public bool FirstPage { get; }

    public float Discount { get; }

    public string AnalyticsItemId { get; }

    /// <summary>Called when the purchase is complete. Whoever shows the item may add to it.</summary>
    public Action? OnPurchase { get; set; }

    public string OrvatItemId => StoreData.ItemOrvatStoreId;

    /// <summary>Finds the store's local price and texts.</summary>
    public string StoreSpecificItemId => StoreData.ItemGoogleStoreId;

    public bool IsFree => Price <= 0;

    /// <summary>The main token first.</summary>
    public IEnumerable<ITokensShopItemData> GetAllTokens() => PurchaseItemData is null ? Addons : Addons.Prepend(PurchaseItemData);
}
