using Newtonsoft.Json;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Has three bundles, and ends when the player has taken them all.</summary>
public sealed class VorqOfferAction : OfferAction
{
    public const string ACTION_TYPE_STRING = "vorq_offer";

    private readonly VorqOfferParameters _parameters;
    private readonly VorqOfferState _state;

    public VorqOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own) : base(launchData, services, own)
    {
        _parameters = ReadParameters<VorqOfferParameters>();
        _state = ReadState<VorqOfferState>(launchData.ActionStateJson);
    }

    public override string AnalyticsShortName => "vorq";

    public override bool CanBeShowForRemainder => IsAvailable;

    /// <summary>Also those that were bought.</summary>
    public IReadOnlyList<PurchaseItemRuntimeData> GetItems() =>
    [
        .. _state.OfferBundles
            .Select(entry => CreateItem(entry.OfferBundle!, entry.OfferBundleState == OfferBundleState.Available, () => OnOfferPurchase(entry)))
            .OfType<PurchaseItemRuntimeData>(),
    ];

    public override IReadOnlyList<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeDataForBank() => [.. GetItems().Where(item => item.IsActive)];

    protected override IEnumerable<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeData() => GetItems();

    protected override string GetSaveSateJson() => RecordJson.Write(_state);

    protected override void InitializePurchases()
    {
        base.InitializePurchases();
        _state.OfferBundles =
        [
            .. new[] { _parameters.Bronze, _parameters.Silver, _parameters.Gold }.Select(CopyBundle).OfType<OfferBundle>()
                .Select(bundle => new VorqOfferBundle { OfferBundle = bundle }),
        ];
    }

    private void OnOfferPurchase(VorqOfferBundle bought)
    {
        bought.OfferBundleState = OfferBundleState.Bought;
        if (_state.OfferBundles.TrueForAll(entry => entry.OfferBundleState == OfferBundleState.Bought))
            Finish();
    }
}

/// <summary>Names of bundles.</summary>
public sealed record VorqOfferParameters
{
    [JsonProperty("offer_bronze")]
    public string Bronze { get; init; } = "";

    [JsonProperty("offer_silver")]
    public string Silver { get; init; } = "";

    [JsonProperty("offer_gold")]
    public string Gold { get; init; } = "";
}

/// <summary>Saves hold it by these names, and the states by their numbers.</summary>
public sealed class VorqOfferState
{
    public List<VorqOfferBundle> OfferBundles { get; set; } = [];
}

public sealed class VorqOfferBundle
{
    public OfferBundleState OfferBundleState { get; set; }

    public OfferBundle? OfferBundle { get; set; }
}

public enum OfferBundleState
{
    Available = 0,
    Unavailable = 1,
    Bought = 2,
}
