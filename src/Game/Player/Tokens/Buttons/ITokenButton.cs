namespace Orvat.DeveVudodad.Tokens;

/// <summary>Uses a token, or sells it to whoever has none.</summary>
public interface ITokenButton
{
    /// <summary>-1 without a token.</summary>
    int TokenId { get; set; }

    event Action<IToken>? OnActivateToken;
}
