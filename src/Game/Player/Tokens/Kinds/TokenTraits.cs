namespace Orvat.DeveVudodad.Tokens;

public interface ILimited
{
    int Max { get; }
}

public interface ILimitModifiable : ILimited
{
    /// <summary>Holds from now on, in later runs of the game too.</summary>
    void ModifyMaxValue(int newMax);
}

public interface IHavingTimer
{
    ITimer Timer { get; }
}

/// <summary>Comes back by itself, one after the other.</summary>
public interface IRecoverable : IHavingTimer
{
    /// <summary>Minutes until one is back.</summary>
    int RecoveryTime { get; }

    void CompleteStep();
}

/// <summary>Is sold in a view of its own.</summary>
public interface IPurchasedToken : IToken
{
    SceneObject? ShopView { get; }

    /// <summary>The token that it is paid with.</summary>
    int ResourceTokenId { get; }
}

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
