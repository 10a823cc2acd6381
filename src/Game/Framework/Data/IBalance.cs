namespace Orvat.Framework.Balance;

public interface IBalance
{
    T? GetBalanceData<T>();

    IBalancePart? GetBalanceData(Type balancePartType);
}

/// <summary>Marks every part of the economy's balance.</summary>
public interface IBalancePart;

/// <summary>Marks a value of the balance that tools should not let anyone change by accident.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class WarningOnChanging : Attribute;
