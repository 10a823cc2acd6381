using System.Diagnostics.CodeAnalysis;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.HollinOfUsko.Saver.Data;
using R3;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>
/// Purchases, finished and unfinished, and what the store last said about its products. Prices go by the store's product id, all else by our
/// own item id.
/// </summary>
public interface IInAppSave
{
    void SetLastLocalizedPriceForItem(
        string itemId,
        string localizedPrice,
        decimal price,
        bool isOnSale,
        string? localizedBasePrice,
        decimal? basePrice,
        DateTime? saleEndDate);

    string? GetLocalizedPriceForItemId(string itemId);

    float GetPriceForItemId(string itemId);

    bool GetLastIsOnSaleForItemId(string itemId);

    /// <summary>The price before the sale.</summary>
    string? GetLocalizedBasePriceForItemId(string itemId);

    /// <summary>The price before the sale.</summary>
    float GetBasePriceForItemId(string itemId);

    DateTime? GetSaleEndDateUtcForItemId(string itemId);

    /// <summary>What the player has paid so far.</summary>
    double VerifiedPaymentsInDollars { get; set; }

    /// <summary>True until something is bought.</summary>
    bool IsFirstPurchase { get; set; }

    /// <summary>Notes that the item was bought, which ends its timer.</summary>
    void ItemPurchaseSave(string itemId);

    /// <summary>The saved record itself. An item that has none gets one.</summary>
    IInAppItemInfoSave InfoSave(string itemId);

    bool IsActivatedTimer(string itemId);

    /// <summary>
    /// When the item's timer was started, in local time; one that does not run is started now. An item seen for the first time only gets its
    /// record.
    /// </summary>
    DateTime ActivationDateTime(string itemId);

    /// <param name="tokens">What it brought.</param>
    void AddPurchaseRecord(string orvatItemId, float priceInUsd, DateTime purchaseDateUtc, params IEnumerable<ITokensShopItemData> tokens);

    /// <summary>The saved list itself, oldest first.</summary>
    IList<PurchaseRecord> GetPurchasesLog();

    void ClearPurchasesLog();

    /// <summary>Remembers what is to be handed out when the store answers.</summary>
    void AddRequestedPurchase(PurchaseItemRuntimeData item);

    /// <summary>Forgets the oldest request for the item.</summary>
    void RemoveRequestedPurchase(string orvatItemId);

    /// <summary>Makes the item anew from the oldest request for it.</summary>
    bool TryGetRequestedPurchaseItem(string productId, [NotNullWhen(true)] out PurchaseItemRuntimeData? item);

    /// <summary>Whether the player already has what the store's transaction paid for.</summary>
    bool IsTransactionGranted(string transactionId);

    void AddGrantedTransaction(string transactionId);

    /// <summary>In dollars.</summary>
    float GetMaxPurchaseForLastTwoWeeks();
}

/// <summary>What is remembered of an item on sale.</summary>
public interface IInAppItemInfoSave
{
    /// <summary>Whether the item's timer runs. Setting it is remembered.</summary>
    ReactiveProperty<bool> IsActiveItem { get; }

    string LastLocalizedPrice { get; set; }

    float LastPrice { get; set; }

    /// <summary>Since the timer was last started.</summary>
    bool WasItemPurchased { get; set; }
}
