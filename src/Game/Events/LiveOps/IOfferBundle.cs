using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.LiveOps;

/// <summary>Tokens that an offer sells together.</summary>
public interface IOfferBundle
{
    string BundleName { get; }

    /// <summary>In dollars.</summary>
    float GetDefaultPrice();

    float GetDiscount();

    /// <summary>The main token of the bundle, if it has one.</summary>
    ITokensShopItemData? GetCrystalData();

    /// <summary>All other tokens.</summary>
    IEnumerable<ITokensShopItemData> GetAddons();

    IStoreData GetStoreData();
}
