namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>Something that is sold for tokens, as the shops show it.</summary>
public sealed class TokensShopRuntimeData(int id, ITokensShopBalanceItem balanceItem, ShopItemData? shopItemData)
    : DefaultShopItemRuntimeData(balanceItem)
{
    public int Id => id;

    public ITokensShopItemData PriceItemData => balanceItem.PriceItemData;

    /// <summary>In percent; 0 shows none.</summary>
    public int Discount => balanceItem.Discount;

    /// <summary>What it would cost without the discount, in full tens like all prices.</summary>
    public int FullPrice => (int)MathF.Round(PriceItemData.Amount / (10 - Discount / 10f)) * 10;

    /// <summary>None for what no shop shows yet.</summary>
    public ShopItemData? ShopItemData => shopItemData;
}
