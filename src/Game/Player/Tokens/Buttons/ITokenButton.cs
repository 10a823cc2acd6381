namespace Orvat.DeveVudodad.Tokens;

/// <summary>Uses a token, if the player has one.</summary>
public interface ITokenButton
{
    /// <summary>-1 without a token.</summary>
    int TokenId { get; set; }

    event Action<IToken>? OnActivateToken;
}
