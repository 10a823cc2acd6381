namespace Orvat.Framework.Balance;

/// <summary>Marks one part of the economy's numbers.</summary>
public interface IBalancePart;
