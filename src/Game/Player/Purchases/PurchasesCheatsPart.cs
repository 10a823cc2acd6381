using Orvat.Framework.Cheats;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Lets testers buy more than once a day.</summary>
public sealed class PurchasesCheatsPart : BaseCheatsPartGeneric<LocalStore>
{
    [Cheat]
    public IEnumerable<CheatItem> Entries() => [Button("Purchases", "Next pack now", Module.ForgetLastPurchase)];
}
