namespace Orvat.DeveVudodad.Tokens;

/// <summary>The player spent crystals.</summary>
public sealed record HardSpendSignal : TokenChangeSignal;
