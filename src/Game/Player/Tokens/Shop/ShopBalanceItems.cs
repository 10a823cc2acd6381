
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

/// <summary>So many of a token.</summary>
public interface ITokensShopItemData
{
    int TokenId { get; }

    int Amount { get; }
}

public interface IInAppPurchaseCondition
{
    int Type { get; }

    int IntValue { get; }
}

/// <summary>Conditions that must all hold.</summary>
public interface IInAppPurchaseConditionsAnd
{
    IEnumerable<IInAppPurchaseCondition> ConditionsAnd { get; }

    string ConditionPackName { get; }
}

/// <summary>A product in our own books and in the stores.</summary>
public interface IStoreData
{
    string ItemOrvatStoreId { get; }

    string ItemGoogleStoreId { get; }

    string ItemAppleStoreId { get; }
}

public interface IDurationData
{
    /// <summary>In minutes.</summary>
    int GetDuration { get; }
}

/// <summary>The ribbon on something on sale. The best offer hides the popular one.</summary>
[Flags]
public enum ShopItemTags
{
    Invisible = 0,
    BestOffer = 2,
    Popular = 4,
}
