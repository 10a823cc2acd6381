using Orvat.Framework.Balance;

namespace Orvat.DeveVudodad.Tokens.Shop.Impl;

/// <summary>What is sold for tokens.</summary>
public interface ITokensShopBalance : IBalancePart
{
    IEnumerable<int> Ids { get; }

    ITokensShopBalanceItem GetBalanceItemById(int id);
}

public interface ITokensShopBalanceItem : IBaseShopBalanceItem
{
    ITokensShopItemData PriceItemData { get; }

    /// <summary>In percent; 0 shows none.</summary>
    int Discount { get; }
}
