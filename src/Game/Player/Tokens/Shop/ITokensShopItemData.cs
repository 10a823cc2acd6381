namespace Orvat.DeveVudodad.Tokens.Shop;

/// <summary>So many of a token.</summary>
public interface ITokensShopItemData
{
    int TokenId { get; }

    int Amount { get; }
}
