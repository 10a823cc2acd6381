/*
 * Serves purchases by the balance's own id or by the store's id.
 */
using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class InAppPurchasesBalance : IPurchasesBalance
{
    public IEnumerable<int> Ids => BalanceMap.Keys;

    public IPurchasesBalanceItem GetBalanceItemById(int id) => BalanceMap.GetItem(id);

    /// <summary>
    /// Walks all the items, as the map is keyed by the other id; null when none matches, while
    /// GetBalanceItemById throws.
    /// </summary>
    public IPurchasesBalanceItem? GetBalanceItemByOrvatItemId(string id) =>
        BalanceMap.Values.FirstOrDefault(item => item.ItemStoreData?.ItemOrvatStoreId == id);
}
