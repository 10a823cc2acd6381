using System.Globalization;
using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Lets testers buy more than once a day, and look at what was bought.</summary>
public sealed class PurchasesCheatsPart(IBankCapRedDot redDot, StoreListener store, ISaveStateProvider saveStateProvider) : BaseCheatsPartGeneric<LocalStore>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button("InApp", "Next pack now", Module.ForgetLastPurchase),
        Toggle("InApp", "Store With Prices", () => Module.HasPrices, hasPrices => Module.HasPrices = hasPrices),
        Toggle("InApp", "Store Sale", () => Module.HasSale, hasSale => Module.HasSale = hasSale),
        Button("InApp", "Show Unavailable Purchase Window", store.ShowUnavailablePurchaseWindow),
        Button("InApp", "Show Store Is Not Initialized Window", store.ShowStoreIsNotInitializedWindow),
        Button("InApp", "Show Purchase In Progress Warning Window", store.ShowPurchaseInProgressWindow),
        Button("InApp", "Log Users Purchases", LogPurchases),
        Button("InApp", "Log Users Max Purchase For Last Two Weeks", LogMaxPurchase),
        Button("InApp", "Reset Bank Red Dot", redDot.ResetForCheats),
    ];

    private void LogPurchases()
    {
        Log.Info("#InAppPurchasesCheatsPart# PurchasesLog:");
        foreach (var purchase in saveStateProvider.InAppSave.GetPurchasesLog())
            Log.Info(string.Create(
                CultureInfo.InvariantCulture,
                $"#InAppPurchasesCheatsPart# PurchaseRecord: LocalDate: {(purchase.PurchaseDate is { } date ? Device.ToLocal(date.ToDateTime().Ticks) : null)}, PriceInUsd: {purchase.PriceInUsd}, {purchase.OrvatItemId}"));
    }

    private void LogMaxPurchase() => Log.Info(string.Create(
        CultureInfo.InvariantCulture, $"#InAppPurchasesCheatsPart# User Max Purchase For Last Two Weeks: {saveStateProvider.InAppSave.GetMaxPurchaseForLastTwoWeeks()}"));
}
