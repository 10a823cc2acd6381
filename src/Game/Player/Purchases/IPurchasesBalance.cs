using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework.Balance;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>What is sold for money.</summary>
public interface IPurchasesBalance : IBalancePart
{
    /// <summary>Stands before a price while the store has told none.</summary>
    string DefaultCurrency { get; }

    IEnumerable<int> Ids { get; }

    IPurchasesBalanceItem GetBalanceItemById(int id);

    IPurchasesBalanceItem? GetBalanceItemByOrvatItemId(string id);
}

public interface IPurchasesBalanceItem : IBaseShopBalanceItem
{
    IStoreData ItemStoreData { get; }

    /// <summary>In US dollars.</summary>
    float DefaultPrice { get; }

    bool FirstPage { get; }
}

public interface IVisibilityData
{
    bool FirstPage { get; }

    int Priority { get; }
}
