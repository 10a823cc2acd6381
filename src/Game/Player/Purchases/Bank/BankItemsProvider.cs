using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Decides what stands on the bank's two pages, and in which order.</summary>
public sealed class BankItemsProvider(
    InAppPurchasesResourcesProvider resources, IAssets assets, ISaveStateProvider saveStateProvider, IFeatureToggle featureToggle)
{
    /// <summary>Of players that nobody has put into a group.</summary>
    private const string UnknownCohort = "unknown_cohort";

    private BankContentConfig? _bankContentConfig;

    public BankContentConfig BankContentConfig => _bankContentConfig ??= LoadConfig(featureToggle.GetLiveOpsBalance());

    public bool NeedOrderByDescending => saveStateProvider.InAppSave.GetMaxPurchaseForLastTwoWeeks() >= BankContentConfig.PayerLastTwoWeeksMinPurchase;

    /// <summary>As many as fit. A large item takes two slots, and may take one more than there are.</summary>
    public IEnumerable<PurchaseItemRuntimeData> GetPurchaseItemsRuntimeDataForBankFirstPage(int slotsLimit, int largerItemsLimit)
    {
        var filled = 0;
        var large = 0;
        foreach (var item in GetDefaultBankItems())
        {
            if (item.IsLargeItem && large >= largerItemsLimit)
                continue;
            if (filled >= slotsLimit)
                yield break;
            filled += item.IsLargeItem ? 2 : 1;
            large += item.IsLargeItem ? 1 : 0;
            yield return item;
        }
    }

    /// <summary>Everything, large packs first.</summary>
    public IEnumerable<PurchaseItemRuntimeData> GetPurchaseItemsRuntimeDataForSecondPage()
    {
        var items = resources.InitializedShopItemsData.ToLookup(item => item.IsLargeItem);
        return (NeedOrderByDescending ? items[true].OrderByDescending(item => item.Price) : items[true].OrderBy(item => item.Price))
            .Concat(items[false].OrderBy(item => item.Price));
    }

    private IEnumerable<PurchaseItemRuntimeData> GetDefaultBankItems()
    {
        var cohort = saveStateProvider.LiveOpsActionsSave.UserCohort is { Length: > 0 } known ? known : UnknownCohort;
        if (BankContentConfig.FirstPageBankBundlesIdsByCohorts.Find(page => page.Cohort == cohort) is not { BankBundlesIds.Length: > 0 } page)
        {
            LogException($"No FirstPageBankBundlesIds for cohort '{cohort}'.");
            yield break;
        }
        foreach (var id in page.BankBundlesIds)
            if (resources.TryGetAvailablePurchaseItem(id, out var item))
                yield return item;
            else
                LogException($"Cannot find item with id {id} in balance!");
    }

    private static void LogException(string problem) => Log.Exception(new InvalidOperationException($"#BankItemsProvider# {problem}"));

    private BankContentConfig LoadConfig(string balance) =>
        assets.GetAsset(resources.BankContentConfigsProviderReference)?.Configs.GetValueOrDefault(balance) is { } reference && assets.GetAsset(reference) is { } text
            ? RecordJson.Read<BankContentConfig>(text.Text)
            : throw new InvalidOperationException($"#BankItemsProvider# BankContentConfig missing for live_ops_balance={balance}");
}
