using Orvat.Framework.Cheats;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Lets testers buy more than once a day, and look at what was bought.</summary>
public sealed class PurchasesCheatsPart(IBankCapRedDot redDot, ISaveStateProvider saveStateProvider) : BaseCheatsPartGeneric<LocalStore>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() =>
    [
        Button("InApp", "Next pack now", Module.ForgetLastPurchase),
        Button("InApp", "Log Users Purchases", LogPurchases),
        Button("InApp", "Reset Bank Red Dot", redDot.ResetForCheats),
    ];

    private void LogPurchases()
    {
        Log.Info("#InAppPurchasesCheatsPart# PurchasesLog:");
        foreach (var purchase in saveStateProvider.InAppSave.GetPurchasesLog())
            Log.Info($"#InAppPurchasesCheatsPart# PurchaseRecord: {purchase}");
    }
}
