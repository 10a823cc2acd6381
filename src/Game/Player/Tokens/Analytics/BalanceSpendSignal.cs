namespace Orvat.DeveVudodad.Tokens;

/// <summary>The player spent something other than crystals.</summary>
public sealed record BalanceSpendSignal : TokenChangeSignal;
