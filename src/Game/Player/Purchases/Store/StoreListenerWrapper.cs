using Orvat.DeveVudodad.Tokens.Shop;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Asks a store that was not ready at the start once more, as soon as the player wants something of it.</summary>
public sealed class StoreListenerWrapper(StoreListener inner) : IStoreListener
{
    private const float ReinitializeTimeoutSeconds = 60;

    private IStoreData[] _storeItems = [];
    private bool _isReinitializing;

    public event Action<IEnumerable<StoreProduct>>? OnInitializedEvent
    {
        add => inner.OnInitializedEvent += value;
        remove => inner.OnInitializedEvent -= value;
    }

    public Func<PurchaseItemRuntimeData, Transaction, bool>? OnRestoreProductPurchase
    {
        get => inner.OnRestoreProductPurchase;
        set => inner.OnRestoreProductPurchase = value;
    }

    public IReadOnlyCollection<Transaction> Transactions => inner.Transactions;

    public IPlatformStore StoreController => inner.StoreController;

    public void Initialize(IEnumerable<IStoreData> storeItems)
    {
        _storeItems = [.. storeItems];
        inner.Initialize(_storeItems);
    }

    public void PurchaseItem(string productId, float priceInUsd, StartPurchaseData startPurchaseData, Func<Transaction?, bool, bool> onCompleted)
    {
        if (inner.IsInitialized)
            inner.PurchaseItem(productId, priceInUsd, startPurchaseData, onCompleted);
        else if (Device.Reachability != NetworkReachability.None)
            PurchaseOnceReady().Forget();
        else
            onCompleted(null, false);

        async ValueTask PurchaseOnceReady()
        {
            await Wait.While(() => _isReinitializing);
            if (!inner.IsInitialized)
                await Reinitialize();
            inner.PurchaseItem(productId, priceInUsd, startPurchaseData, onCompleted);
        }
    }

    private async ValueTask Reinitialize()
    {
        _isReinitializing = true;
        Guarded.Run(() => inner.Initialize(_storeItems));
        var latest = GameTime.Unscaled.Now + ReinitializeTimeoutSeconds;
        await Wait.Until(() => inner.IsInitialized || GameTime.Unscaled.Now >= latest);
        _isReinitializing = false;
        if (!inner.IsInitialized)
            Log.Warning($"IAP re-initialization timed out after {ReinitializeTimeoutSeconds}s.");
    }
}
