/*
 * Fits the shop's messages to the interfaces of the token shop and of purchases for money. Both
 * balances look items up by id in their maps and throw on an unknown one. The items hand on
 * prices, goods and addons under interface types.
 */
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.DeveVudodad.Tokens.Shop.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class TokensShopBalance : ITokensShopBalance
{
    public IEnumerable<int> Ids => BalanceMap.Keys;

    public ITokensShopBalanceItem GetBalanceItemById(int id) => BalanceMap.GetItem(id);
}

public partial class TokensShopBalanceItem : ITokensShopBalanceItem
{
    /// <summary>
    /// These members are explicit because the message has properties of the same names but with its
    /// own types.
    /// </summary>
    ITokensShopItemData ITokensShopBalanceItem.PriceItemData => PriceItemData;

    ITokensShopItemData IBaseShopBalanceItem.PurchaseItemData => PurchaseItemData;

    IEnumerable<ITokensShopItemData> IBaseShopBalanceItem.Addons => Addons;

    /// <summary>
    /// Here the names differ: the interface's ItemTags is the message's Tags.
    /// </summary>
    int IBaseShopBalanceItem.ItemTags => Tags;
}

public partial class TokensShopItemData : ITokensShopItemData;

public partial class InAppPurchasesBalance : IPurchasesBalance
{
    public IEnumerable<int> Ids => BalanceMap.Keys;

    public IPurchasesBalanceItem GetBalanceItemById(int id) => BalanceMap.GetItem(id);

    /// <summary>
    /// A search through the values, since the store's id is not the key. Items without store data
    /// are passed over unless the asked id is null, too.
    /// </summary>
    public IPurchasesBalanceItem? GetBalanceItemByOrvatItemId(string id) =>
        BalanceMap.Values.FirstOrDefault(item => item.ItemStoreData?.ItemOrvatStoreId == id);
}

public partial class InAppPurchasesBalanceItem : IPurchasesBalanceItem
{
    /// <summary>
    /// Visibility data may be left out; the item then has priority 0 and isn't on the first page.
    /// </summary>
    public int ShowPriority => ItemVisibilityData?.Priority ?? 0;

    public bool FirstPage => ItemVisibilityData?.FirstPage ?? false;

    IStoreData IPurchasesBalanceItem.ItemStoreData => ItemStoreData;

    ITokensShopItemData IBaseShopBalanceItem.PurchaseItemData => PurchaseItemData;

    IEnumerable<ITokensShopItemData> IBaseShopBalanceItem.Addons => Addons;

    int IBaseShopBalanceItem.ItemTags => Tags;
}

public partial class InAppPurchaseCondition : IInAppPurchaseCondition;

public partial class InAppPurchaseConditionsAnd : IInAppPurchaseConditionsAnd
{
    /// <summary>
    /// All the conditions are handed on as they stand; whoever reads them has to join them.
    /// </summary>
    IEnumerable<IInAppPurchaseCondition> IInAppPurchaseConditionsAnd.ConditionsAnd => Condition;
}

public partial class InAppShopItemData : ITokensShopItemData;

public partial class StoreData : IStoreData;

public partial class VisibilityData : IVisibilityData;

public partial class DurationData : IDurationData
{
    /// <summary>
    /// In minutes: 2 days and 30 minutes give 48 * 60 + 30 = 2910.
    /// </summary>
    public int GetDuration => (Days * 24 + Hours) * 60 + Minutes;
}
