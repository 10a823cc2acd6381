using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Purchases;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.HollinOfUsko.Saver.Data;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.SaveSync.Impl;

/// <summary>Finds what was bought only in the other game. The goods are known once the shops and the calendar are there.</summary>
public sealed class MergePurchasesSyncAction : ISyncAction
{
    private readonly List<PurchaseRecord> _missing = [];

    /// <summary>For testers.</summary>
    public static bool MergePurchasesEnabled { get; set; } = true;

    public void Execute(SaveState localState, SaveState remoteState, bool isUsedLocalSave)
    {
        if (!MergePurchasesEnabled)
            return;
        var (chosen, other) = isUsedLocalSave ? (localState, remoteState) : (remoteState, localState);
        var known = chosen.InApp.PurchasesLog.Select(purchase => purchase.PurchaseDate).ToHashSet();
        _missing.AddRange(other.InApp.PurchasesLog.Where(purchase => !known.Contains(purchase.PurchaseDate)));
    }

    public List<PurchaseRecord> TakeMissing()
    {
        var missing = _missing.ToList();
        _missing.Clear();
        return missing;
    }
}

/// <summary>Gives the player again what they bought at another computer, and notes it in one go.</summary>
public sealed class PurchasesMerger(
    MergePurchasesSyncAction merge, ISaveStateProvider saveStateProvider, ITokens tokens, IPurchasesBalance balance, LiveOpsResourcesProvider resources) : IInitializable
{
    private const string TRANSACTION_METADATA = "sync_progress";
    private const string Tag = "#MergePurchasesSyncAction# ";

    public void Initialize()
    {
        foreach (var purchase in merge.TakeMissing())
        {
            saveStateProvider.GetSave().InApp.PurchasesLog.Add(purchase.Clone());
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
            : resources.GetDefaultConfig()?.OfferBundles.FirstOrDefault(bundle => bundle.ItemOrvatStoreId == id)?.GetTokensAmounts();
}
