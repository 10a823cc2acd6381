namespace Orvat.Framework.Balance;

/// <summary>Answers any part of the economy's balance by its type.</summary>
public interface IBalance
{
    T? GetBalanceData<T>();

    IBalancePart? GetBalanceData(Type balancePartType);
}

/// <summary>Marks every part of the economy's balance.</summary>
public interface IBalancePart;

/// <summary>Answers new, empty parts.</summary>
public sealed class MockBalance : IBalance, IModule
{
    public T? GetBalanceData<T>() => NewPart.OrNone<T>();

    public IBalancePart GetBalanceData(Type balancePartType) => new EmptyPart();

    private sealed class EmptyPart : IBalancePart;
}

/// <summary>Marks a value of the balance that tools should not let anyone change by accident.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class WarningOnChanging : Attribute;
