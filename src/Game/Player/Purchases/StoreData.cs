using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>A product that goes by one id everywhere.</summary>
public sealed class StoreData(string itemId) : IStoreData
{
    public string ItemOrvatStoreId => itemId;

    public string ItemGoogleStoreId => itemId;

    public string ItemAppleStoreId => itemId;
}
