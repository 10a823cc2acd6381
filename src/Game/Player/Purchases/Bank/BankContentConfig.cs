using Newtonsoft.Json;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>The arrangements of the bank, by the live events' balance that they go with.</summary>
public sealed class BankContentConfigsProvider : DataAsset
{
    [Authored] private Dictionary<string, DocumentReference<BankContentConfig>> _configs = [];

    public IReadOnlyDictionary<string, DocumentReference<BankContentConfig>> Configs => _configs;
}

/// <summary>What the bank shows first, and in which order it shows the rest.</summary>
public sealed class BankContentConfig
{
    [JsonProperty("_firstPageBankBundlesIdsByCohorts")]
    public List<FirstPageBankBundlesIdsByCohort> FirstPageBankBundlesIdsByCohorts { get; set; } = [];

    [JsonProperty("_firstPageBankBundlesIdsByOffersBundlesIds")]
    public List<FirstPageBankBundlesIdsByOffersBundlesId> FirstPageBankBundlesIdsByOffersBundlesIds { get; set; } = [];

    /// <summary>The second page shows only offers that have one.</summary>
    [JsonProperty("_actionsPrioritiesByIds")]
    public List<ActionPriorityById> ActionsPrioritiesByIds { get; set; } = [];

    [JsonProperty("_firstPageOfferActionIdsOrdered")]
    public List<string> FirstPageOfferActionIdsOrdered { get; set; } = [];

    [JsonProperty("_uniqueActionsIds")]
    public List<string> UniqueActionsIds { get; set; } = [];

    [JsonProperty("_temporaryActionsIds")]
    public List<string> TemporaryActionsIds { get; set; } = [];

    /// <summary>In dollars. Who lately paid as much at once sees the dearest of the large packs first.</summary>
    [JsonProperty("_payerLastTwoWeeksMinPurchase")]
    public float PayerLastTwoWeeksMinPurchase { get; set; }
}

/// <summary>The first page of players who pay alike.</summary>
public sealed record FirstPageBankBundlesIdsByCohort(string Cohort, string[] BankBundlesIds);

/// <summary>The packs that stand beside a temporary offer.</summary>
public sealed record FirstPageBankBundlesIdsByOffersBundlesId(string OfferOrvatItemId, string[] BankBundlesIds);

/// <summary>Higher comes first.</summary>
public sealed record ActionPriorityById(string ActionId, int Priority);
