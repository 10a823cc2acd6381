/*
 * Shows a purchase message through the shop's interfaces: the explicit members hand on the
 * message's own properties under interface types.
 */
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class InAppPurchasesBalanceItem : IPurchasesBalanceItem
{
    /// <summary>
    /// An item without visibility data counts as priority 0 and, below, as not for the first page.
    /// </summary>
    public int ShowPriority => ItemVisibilityData?.Priority ?? 0;

    public bool FirstPage => ItemVisibilityData?.FirstPage ?? false;

    IStoreData IPurchasesBalanceItem.ItemStoreData => ItemStoreData;

    ITokensShopItemData IBaseShopBalanceItem.PurchaseItemData => PurchaseItemData;

    IEnumerable<ITokensShopItemData> IBaseShopBalanceItem.Addons => Addons;

    int IBaseShopBalanceItem.ItemTags => Tags;
}
