namespace Orvat.DeveVudodad.Tokens.Shop;

/// <summary>Something on sale, for tokens or for money.</summary>
public interface IBaseShopBalanceItem
{
    bool IsActive { get; }

    ITokensShopItemData PurchaseItemData { get; }

    /// <summary>Higher comes first.</summary>
    int ShowPriority { get; }

    /// <summary>What comes on top of the bought token.</summary>
    IEnumerable<ITokensShopItemData> Addons { get; }

    /// <summary>Bits of <see cref="ShopItemTags"/>.</summary>
    int ItemTags { get; }
}
