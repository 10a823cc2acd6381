namespace Orvat.DeveVudodad.Tokens;

/// <summary>The player got something other than crystals.</summary>
public sealed record BalanceGetSignal : TokenChangeSignal
{
    public string FromDetails { get; init; } = "";
}
