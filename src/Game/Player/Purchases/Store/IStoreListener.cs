using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Whoever sells for money speaks with the platform's store through it.</summary>
public interface IStoreListener
{
    /// <summary>The store is ready, or its prices are others now.</summary>
    event Action<IEnumerable<StoreProduct>>? OnInitializedEvent;

    /// <summary>Tells whether the purchase is safe with the player.</summary>
    Func<PurchaseItemRuntimeData, Transaction, bool>? OnRestoreProductPurchase { get; set; }

    /// <summary>Those that the store still owes an answer.</summary>
    IReadOnlyCollection<Transaction> Transactions { get; }

    IPlatformStore StoreController { get; }

    void Initialize(IEnumerable<IStoreData> storeItems);

    /// <param name="onCompleted">Called once, with whether the product is paid for, and tells whether it is safe with the player.</param>
    void PurchaseItem(string productId, float priceInUsd, StartPurchaseData startPurchaseData, Func<Transaction?, bool, bool> onCompleted);
}
