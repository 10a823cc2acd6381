/*
 * Hands out balance parts by type argument or runtime Type; either may answer null.
 */
namespace Orvat.Framework.Balance;

public interface IBalance
{
    T? GetBalanceData<T>();

    IBalancePart? GetBalanceData(Type balancePartType);
}
