using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.Purchases.Impl;

public interface IPurchasesBalanceItem : IBaseShopBalanceItem
{
    IStoreData ItemStoreData { get; }

    /// <summary>In US dollars.</summary>
    float DefaultPrice { get; }

    bool FirstPage { get; }
}
