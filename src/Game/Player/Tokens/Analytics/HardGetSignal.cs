namespace Orvat.DeveVudodad.Tokens;

/// <summary>The player got crystals.</summary>
public sealed record HardGetSignal : TokenChangeSignal
{
    public string FromDetails { get; init; } = "";
}
