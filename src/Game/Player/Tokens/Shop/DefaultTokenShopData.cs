namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>The shop that opens for someone who needs the token.</summary>
public sealed class DefaultTokenShopData
{
    [Authored, TokenId] private TokenId _tokenId = default;
    [Authored, TokenShopId] private TokenShopId _tokenShopId = default;

    public int TokenId => (int)_tokenId;

    public int TokenShopId => (int)_tokenShopId;
}
