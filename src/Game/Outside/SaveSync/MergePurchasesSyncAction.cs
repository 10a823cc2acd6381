using Orvat.DeveVudodad.HotOffers.Impl;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Notes what was bought only in the other game. The goods are known once the shops and the calendar are there.</summary>
public sealed class MergePurchasesSyncAction : ISyncAction
{
    /// <summary>For testers.</summary>
    public static bool MergePurchasesEnabled { get; set; } = true;

    public void Execute(SaveState localState, SaveState remoteState, bool isUsedLocalSave)
    {
        if (!MergePurchasesEnabled)
            return;
        var (chosen, other) = isUsedLocalSave ? (localState, remoteState) : (remoteState, localState);
        var known = chosen.InApp.PurchasesLog.Concat(chosen.InApp.PurchasesToGrant).Select(purchase => purchase.PurchaseDate).ToHashSet();
        chosen.InApp.PurchasesToGrant.AddRange(
            other.InApp.PurchasesLog.Concat(other.InApp.PurchasesToGrant).Where(purchase => known.Add(purchase.PurchaseDate)).Select(purchase => purchase.Clone()));
    }
}

/// <summary>Gives the player again what they bought at another computer, and notes it in one go.</summary>
public sealed class PurchasesMerger(
    ISaveStateProvider saveStateProvider, ITokens tokens, IPurchasesBalance balance, LiveOpsResourcesProvider resources, HotOffersConfig hotOffers) : IInitializable
{
    private const string TRANSACTION_METADATA = "sync_progress";
    private const string Tag = "#MergePurchasesSyncAction# ";

    public void Initialize()
    {
        var save = saveStateProvider.GetSave().InApp;
        foreach (var purchase in save.PurchasesToGrant.ToList())
        {
            save.PurchasesToGrant.Remove(purchase);
            save.PurchasesLog.Add(purchase);
            if (FindGoods(purchase.OrvatItemId) is not { } goods)
            {
                Log.Error($"{Tag}Item not found! orvatItemId : \"{purchase.OrvatItemId}\"");
                continue;
            }
            foreach (var token in goods)
                tokens.CarryOut(tokens.CreateTransaction(token.TokenId, token.Amount, TRANSACTION_METADATA));
            Log.Info($"{Tag}Merge PurchaseRecord - OrvatItemId: {purchase.OrvatItemId}, PriceInUsd: {purchase.PriceInUsd}");
        }
    }

    private IEnumerable<ITokensShopItemData>? FindGoods(string id) =>
        balance.GetBalanceItemByOrvatItemId(id) is { } item
            ? [item.PurchaseItemData, .. item.Addons]
            : hotOffers.HotOfferBundles.Select(bundle => bundle.OfferBundle).Concat(resources.GetDefaultConfig().OfferBundles)
                .FirstOrDefault(bundle => bundle.ItemOrvatStoreId == id)?.GetTokensAmounts();
}
