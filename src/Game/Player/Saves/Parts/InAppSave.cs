using System.Diagnostics.CodeAnalysis;
using Google.Protobuf.WellKnownTypes;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class InAppSave : IInAppSave, ISavesPart
{
    /// <summary>A store repeats only what it was not told to forget, and that is never long ago.</summary>
    private const int GrantedTransactionsKept = 100;

    private static readonly TimeSpan TwoWeeks = TimeSpan.FromDays(14);

    public void SetLastLocalizedPriceForItem(
        string itemId,
        string localizedPrice,
        decimal price,
        bool isOnSale,
        string? localizedBasePrice,
        decimal? basePrice,
        DateTime? saleEndDate)
    {
        var info = ItemsData.GetAndAdd(itemId);
        info.LastLocalizedPrice = localizedPrice;
        info.LastPrice = (float)price;
        info.LastIsOnSale = isOnSale;
        info.LastLocalizedBasePrice = localizedBasePrice ?? "";
        info.LastBasePrice = (float)(basePrice ?? 0);
        info.LastSaleEndDateUtc = saleEndDate?.ToUniversalTime().Ticks ?? 0;
    }

    public string? GetLocalizedPriceForItemId(string itemId) => ItemsData.GetValueOrDefault(itemId)?.LastLocalizedPrice;

    public float GetPriceForItemId(string itemId) => ItemsData.GetValueOrDefault(itemId)?.LastPrice ?? 0;

    public bool GetLastIsOnSaleForItemId(string itemId) => ItemsData.GetValueOrDefault(itemId) is { LastIsOnSale: true };

    public string? GetLocalizedBasePriceForItemId(string itemId) => ItemsData.GetValueOrDefault(itemId)?.LastLocalizedBasePrice;

    public float GetBasePriceForItemId(string itemId) => ItemsData.GetValueOrDefault(itemId)?.LastBasePrice ?? 0;

    public DateTime? GetSaleEndDateUtcForItemId(string itemId) =>
        ItemsData.GetValueOrDefault(itemId) is { LastSaleEndDateUtc: not 0 and var ticks } ? new DateTime(ticks, DateTimeKind.Utc) : null;

    public void ItemPurchaseSave(string itemId)
    {
        var info = ItemsData.GetAndAdd(itemId);
        info.WasItemPurchased = true;
        info.IsActiveItem.Value = false;
    }

    public IInAppItemInfoSave InfoSave(string itemId) => ItemsData.GetAndAdd(itemId);

    public bool IsActivatedTimer(string itemId) => ItemsData.GetAndAdd(itemId).IsActiveItem.Value;

    public DateTime ActivationDateTime(string itemId)
    {
        if (!ItemsData.TryGetValue(itemId, out var info))
            ItemsData.Add(itemId, info = new InAppItemInfoSave());
        else if (!info.IsActive)
            info.Activate();
        return info.ActivationDate;
    }

    public void AddPurchaseRecord(string orvatItemId, float priceInUsd, DateTime purchaseDateUtc, params IEnumerable<ITokensShopItemData> tokens) => PurchasesLog.Add(new PurchaseRecord
    {
        PriceInUsd = priceInUsd,
        PurchaseDate = Timestamp.FromDateTime(purchaseDateUtc),
        OrvatItemId = orvatItemId,
        Tokens = { tokens.Select(TokenData.Of) },
    });

    public IList<PurchaseRecord> GetPurchasesLog() => PurchasesLog;

    public void ClearPurchasesLog() => PurchasesLog.Clear();

    public void AddRequestedPurchase(PurchaseItemRuntimeData item) => RequestedPurchases.Add(new RequestedPurchase(item));

    public void RemoveRequestedPurchase(string orvatItemId)
    {
        if (FindRequest(orvatItemId) is { } request)
            RequestedPurchases.Remove(request);
    }

    public bool TryGetRequestedPurchaseItem(string productId, [NotNullWhen(true)] out PurchaseItemRuntimeData? item)
    {
        item = FindRequest(productId)?.ToPurchaseItemRuntimeData();
        return item is not null;
    }

    public bool IsTransactionGranted(string transactionId) => GrantedTransactions.Contains(transactionId);

    public void AddGrantedTransaction(string transactionId)
    {
        GrantedTransactions.Add(transactionId);
        if (GrantedTransactions.Count > GrantedTransactionsKept)
            GrantedTransactions.RemoveAt(0);
    }

    public float GetMaxPurchaseForLastTwoWeeks()
    {
        var now = Device.UtcNow;
        return PurchasesLog
            .Where(purchase => purchase.PurchaseDate is { } date && now - date.ToDateTime() <= TwoWeeks)
            .Select(purchase => purchase.PriceInUsd)
            .Append(0)
            .Max();
    }

    private RequestedPurchase? FindRequest(string orvatItemId) =>
        RequestedPurchases.FirstOrDefault(request => request.OrvatItemId == orvatItemId);
}
