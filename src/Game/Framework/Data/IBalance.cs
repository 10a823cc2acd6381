namespace Orvat.Framework.Balance;

public interface IBalance
{
    T? GetBalanceData<T>();

    IBalancePart? GetBalanceData(Type balancePartType);
}

/// <summary>Marks every part of the economy's balance.</summary>
public interface IBalancePart;
