namespace Orvat.DeveVudodad.Tokens;

/// <summary>Is sold in a view of its own.</summary>
public interface IPurchasedToken : IToken
{
    SceneObject? ShopView { get; }

    /// <summary>The token that it is paid with.</summary>
    int ResourceTokenId { get; }
}
