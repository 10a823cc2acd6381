using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>The store of the platform that the game runs on: it knows prices, takes the money and never forgets what was paid for.</summary>
public interface IPlatformStore
{
    /// <summary>Offers that only one store sells go by it.</summary>
    string Name { get; }

    /// <summary>Whether it asks in a window of the game. Else the game is covered until it answers.</summary>
    bool AsksInGame { get; }

    /// <summary>Tells the listener when it is ready, and then of purchases that were never finished.</summary>
    void Initialize(IReadOnlyCollection<IStoreData> products, IPlatformStoreListener listener);

    StoreProduct? FindProduct(string productId);

    bool IsAvailable(StoreProduct product);

    /// <summary>Asks the player. The answer goes to the listener.</summary>
    void Purchase(StoreProduct product);

    /// <summary>The player has what was paid for, though the listener kept it in the store at first.</summary>
    void Finish(string transactionId);
}

public interface IPlatformStoreListener
{
    void OnInitialized(IEnumerable<StoreProduct> products);

    /// <summary>Something is paid for. False keeps the purchase in the store, which tells of it again at the next start unless it is finished.</summary>
    bool ProcessPurchase(StoreProduct product, string transactionId);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);
}

/// <param name="Id">In our own books.</param>
/// <param name="StoreSpecificId">In those of the store.</param>
/// <param name="PriceText">As the store writes it.</param>
public sealed record StoreProduct(string Id, string StoreSpecificId, string PriceText, decimal Price, string Currency)
{
    /// <summary>None while the price is the usual one.</summary>
    public StoreSale? Sale { get; init; }

    /// <summary>What the player pays, if others usually pay so much for it.</summary>
    public float GetPriceInUsd(float usualPrice) => Price > 0 ? usualPrice : 0;
}

/// <summary>For some time a product costs less.</summary>
/// <param name="PriceText">Of the usual price.</param>
public sealed record StoreSale(string PriceText, decimal Price, DateTime EndUtc);

/// <summary>Analytics know the numbers and the names.</summary>
public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
}
