namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Adds what a shop needs to sell the token. As the player owns it, it is a plain <see cref="Token"/>.</summary>
public sealed class PurchasedTokenData : TokenData
{
    [Authored] private Sprite? _shopIcon = null;
    [Authored] private SceneObject? _shopItem = null;
    [Authored] private SceneObject? _shopView = null;
    [Authored, TokenId] private int _resourceTokenId = 0;

    public Sprite? ShopIcon => _shopIcon;

    public SceneObject? ShopItem => _shopItem;

    public SceneObject? ShopView => _shopView;

    /// <summary>The token that it is paid with.</summary>
    public int ResourceTokenId => _resourceTokenId;
}
