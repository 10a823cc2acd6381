/*
 * Stands in for a balance without any stored numbers.
 */
namespace Orvat.Framework.Balance;

/// <summary>Answers new, empty parts.</summary>
public sealed class MockBalance : IBalance, IModule
{
    public T? GetBalanceData<T>() => NewPart.OrNone<T>();

    /// <summary>
    /// Ignores the type asked for: the result is a bare marker, new with each call.
    /// </summary>
    public IBalancePart GetBalanceData(Type balancePartType) => new EmptyPart();

    private sealed class EmptyPart : IBalancePart;
}
