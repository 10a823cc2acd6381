namespace Orvat.DeveVudodad.Tokens;

/// <summary>Uses a token, or sells it to whoever has none.</summary>
public interface ITokenButton
{
    /// <summary>-1 without a token.</summary>
    int TokenId { get; set; }

    event Action<IToken>? OnActivateToken;
}

/// <summary>Chooses a token for later.</summary>
public interface ITokenToggle
{
    int TokenId { get; set; }

    bool IsActivate { get; }

    event Action<bool, IToken>? OnChangeStateToken;

    /// <summary>Whether clicks count.</summary>
    bool IsAvailable { get; set; }

    bool IsUnlocked { get; set; }
}
