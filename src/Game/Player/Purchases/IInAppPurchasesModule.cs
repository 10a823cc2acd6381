using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Purchases;

/// <summary>Sells what costs money.</summary>
public interface IInAppPurchasesModule : IModule
{
    /// <summary>With the shop's id, before its window opens.</summary>
    event Action<int>? OnCurrentOpenedShopWindowChanged;

    event Action<DefaultShopItemRuntimeData>? OnRequestPurchase;

    /// <summary>With what the player has got.</summary>
    event Action<DefaultShopItemRuntimeData, ITransaction[]>? OnPurchase;

    /// <summary>Everything that is remembered of a purchase is up to date.</summary>
    event Action? OnPurchaseCompleted;

    /// <summary>Whether the store still owes an answer.</summary>
    bool IsInProgress { get; }

    /// <summary>Whether something that was bought is being shown, so that nothing else may open.</summary>
    bool IsPurchaseRewardUiBlocking { get; }

    /// <summary>True until something is bought.</summary>
    bool IsFirstPurchase { get; }

    /// <summary>Until the window is closed.</summary>
    Task ShowShopWindowByTokenId(int tokenId, IDataProvider? extraData);

    /// <inheritdoc cref="ShowShopWindowByTokenId"/>
    Task ShowShopWindow(int shopId, IDataProvider? extraData);

    /// <summary>Shows what was bought, until the player has seen it.</summary>
    Task ShowPurchaseConfirmWindow(ITransaction[] packageTransactions, bool hidePreviousView);

    /// <inheritdoc cref="ShowPurchaseConfirmWindow"/>
    Task ShowCustomPurchaseConfirmWindow(
        ITransaction[] packageTransactions, IAssetReference<SceneObject>? window, bool hidePreviousView, IDataProvider? dataProvider = null);

    /// <summary>The shop that sells the token for money; -1 if none does. Its ids have nothing to do with those of the shops for tokens.</summary>
    int GetDefaultShopIdToken(int tokenId);

    /// <summary>What the bank sells.</summary>
    IEnumerable<DefaultShopItemRuntimeData> GetActiveShopItemsData();
}
