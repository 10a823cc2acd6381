using Orvat.DeveVudodad.LiveOps;

namespace Orvat.DeveVudodad.Tokens.Shop;

/// <summary>Something on sale as the shops show it, wherever it comes from.</summary>
public class DefaultShopItemRuntimeData
{
    public DefaultShopItemRuntimeData(IBaseShopBalanceItem balanceItem)
    {
        BalanceItem = balanceItem;
        IsActive = balanceItem.IsActive;
        PurchaseItemData = balanceItem.PurchaseItemData;
        ShowPriority = balanceItem.ShowPriority;
        Addons = [.. balanceItem.Addons];
        IsLargeItem = Addons.Length > 0;
        Tags = (ShopItemTags)balanceItem.ItemTags;
    }

    public DefaultShopItemRuntimeData(IOfferBundle offerBundle, int showPriority, bool isActive, bool isLargeItem)
    {
        IsActive = isActive;
        PurchaseItemData = offerBundle.GetCrystalData();
        ShowPriority = showPriority;
        Addons = [.. offerBundle.GetAddons()];
        IsLargeItem = isLargeItem;
    }

    /// <summary>The last entry of the bought token is what is sold; those of other tokens come on top.</summary>
    public DefaultShopItemRuntimeData(IEnumerable<ITokensShopItemData> tokens, int purchaseTokenId)
    {
        var byKind = tokens.ToLookup(token => token.TokenId == purchaseTokenId);
        PurchaseItemData = byKind[true].LastOrDefault();
        Addons = [.. byKind[false]];
    }

    public IBaseShopBalanceItem? BalanceItem { get; }

    public bool IsActive { get; }

    public ITokensShopItemData? PurchaseItemData { get; }

    public int ShowPriority { get; }

    public ITokensShopItemData[] Addons { get; }

    public bool IsLargeItem { get; }

    public ShopItemTags Tags { get; }
}
