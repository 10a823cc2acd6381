/*
 * Gives the price of going on with a level, and for an id without an entry that of the highest id.
 */
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class Match3ExtraMovesBalance : IMatch3ExtraMovesBalancePart
{
    public IMovePurchaseData GetBalanceItemById(int prolongationId)
    {
        if (BalanceMap.TryGetValue(prolongationId, out var item))
            return item;
        // Entries 1 to 3 answer 5 with 3; an empty map keeps the asked id, so GetItem throws.
        var last = BalanceMap.Keys.DefaultIfEmpty(prolongationId).Max();
        Log.Warning($"#ExtraMoveBalance#[{prolongationId}] isn't found config for continue game. Changed to: [{last}]");
        return BalanceMap.GetItem(last);
    }
}
