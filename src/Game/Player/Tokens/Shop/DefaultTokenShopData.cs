namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>The shop that opens for someone who needs the token.</summary>
public sealed class DefaultTokenShopData
{
    [Authored, TokenId] private int _tokenId = 0;
    [Authored, TokenShopId] private int _tokenShopId = 0;

    public int TokenId => _tokenId;

    public int TokenShopId => _tokenShopId;
}
