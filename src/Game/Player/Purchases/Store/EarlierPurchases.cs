namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Hands out what was paid for before the game was closed, as soon as the events and offers that sold it run again.</summary>
public sealed class EarlierPurchases(StoreListener storeListener) : IInitializable
{
    public void Initialize() => storeListener.TakeUnasked();
}
