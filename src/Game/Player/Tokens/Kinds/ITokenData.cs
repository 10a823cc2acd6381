namespace Orvat.DeveVudodad.Tokens;

/// <summary>What a token is called, how it looks, and of which kind it is.</summary>
public interface ITokenData
{
    /// <summary>Localization keys.</summary>
    string Name { get; }

    /// <summary>A format with one place, for an amount.</summary>
    string ViewFormat { get; }

    SceneObject? Template { get; }

    Sprite? Icon { get; }

    string Description { get; }

    string UnlockText { get; }

    IToken Create(int tokenId, ITokensBalanceItem tokensBalanceItem, ITokenSavesPartProvider tokenSavesPartProvider);
}
