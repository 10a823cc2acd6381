namespace Orvat.Framework.Balance;

/// <summary>Marks every part of the economy's balance.</summary>
public interface IBalancePart;
