using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Three bundles, and all of them together. Whichever is taken, the offer is over.</summary>
public sealed class ThreeInOneAction : OfferAction
{
    public const string ACTION_TYPE_STRING = "three_in_one";
    public const int DialogSlotsCount = 3;

    private readonly ThreeInOneState _state;

    public ThreeInOneAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own) : base(launchData, services, own) =>
        _state = ReadState<ThreeInOneState>(launchData.ActionStateJson);

    public override string AnalyticsShortName => "tio";

    public override IAssetReference<SceneObject>? GetLevelStartDialogTemplate() => GetHudView();

    public override bool CanBeShowForRemainder => IsAvailable;

    /// <summary>The single ones, in the window's order, and behind them all together. Empty when the calendar lacks one.</summary>
    public PurchaseItemRuntimeData[] GetItems() =>
    [
        .. new[] { _state.Slot1, _state.Slot2, _state.Slot3, _state.BuyAll }.OfType<OfferBundle>()
            .Select(bundle => CreateItem(bundle, isActive: true, Finish)).OfType<PurchaseItemRuntimeData>(),
    ];

    public override IReadOnlyList<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeDataForBank() => [.. GetItems().TakeLast(1)];

    protected override IEnumerable<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeData() => GetItems();

    protected override string GetSaveSateJson() => RecordJson.Write(_state);

    protected override void InitializePurchases()
    {
        base.InitializePurchases();
        var parameters = ReadParameters<ThreeInOneConfig>();
        if (CopyBundle(parameters.Offer1) is not { } first || CopyBundle(parameters.Offer2) is not { } second || CopyBundle(parameters.Offer3) is not { } third
            || CopyBundle(parameters.OfferBuyAll) is not { } all)
            return;
        (_state.Slot1, _state.Slot2, _state.Slot3) = (first, second, third);
        // It says for how much; what is in it follows.
        _state.BuyAll = new OfferBundle(all, Add(first, second, third));
    }

    private static IEnumerable<TokenAmountById> Add(params IEnumerable<OfferBundle> bundles) => bundles
        .SelectMany(bundle => bundle.GetTokensAmounts()).GroupBy(token => token.TokenId).Select(tokens => new TokenAmountById(tokens.Key, tokens.Sum(token => token.Amount)));
}

/// <summary>Names of bundles.</summary>
public sealed record ThreeInOneConfig
{
    public string Offer1 { get; init; } = "";

    public string Offer2 { get; init; } = "";

    public string Offer3 { get; init; } = "";

    public string OfferBuyAll { get; init; } = "";
}

/// <summary>Saves hold it by these names.</summary>
public sealed class ThreeInOneState
{
    public OfferBundle? Slot1 { get; set; }

    public OfferBundle? Slot2 { get; set; }

    public OfferBundle? Slot3 { get; set; }

    public OfferBundle? BuyAll { get; set; }
}
