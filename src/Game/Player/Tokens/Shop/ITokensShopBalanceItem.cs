/*
 * Extends the common shop item with a token price and discount.
 */
namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

public interface ITokensShopBalanceItem : IBaseShopBalanceItem
{
    ITokensShopItemData PriceItemData { get; }

    /// <summary>In percent; 0 shows none.</summary>
    int Discount { get; }
}
