/*
 * Finds one part of the balance by its type; the generic form asks the other and gives default
 * when what comes back isn't a T.
 */
using Orvat.Framework;
using Orvat.Framework.Balance;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class BalanceData : IBalance
{
    public T? GetBalanceData<T>() => GetBalanceData(typeof(T)) is T part ? part : default;

    public IBalancePart? GetBalanceData(Type balancePartType) => DocumentParts<BalanceData, IBalancePart>.Find(this, balancePartType);
}
