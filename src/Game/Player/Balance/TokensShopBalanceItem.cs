/*
 * Shows a shop item's price, goods, addons and tags through the shop's interfaces; explicit
 * members let the message's own properties keep their names and types.
 */
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.DeveVudodad.Tokens.Shop.Impl;

namespace Orvat.HollinOfUsko.Balance.Data;

public partial class TokensShopBalanceItem : ITokensShopBalanceItem
{
    ITokensShopItemData ITokensShopBalanceItem.PriceItemData => PriceItemData;

    ITokensShopItemData IBaseShopBalanceItem.PurchaseItemData => PurchaseItemData;

    IEnumerable<ITokensShopItemData> IBaseShopBalanceItem.Addons => Addons;

    int IBaseShopBalanceItem.ItemTags => Tags;
}
