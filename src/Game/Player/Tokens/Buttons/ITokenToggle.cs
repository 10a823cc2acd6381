namespace Orvat.DeveVudodad.Tokens;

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
