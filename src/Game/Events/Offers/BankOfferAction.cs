using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Has a single bundle, and neither icon nor window of its own: the bank shows it.</summary>
public abstract class BankOfferAction : OfferAction
{
    private readonly string _bundleName;
    private readonly BankOfferState _state;
    private PurchaseItemRuntimeData? _item;

    protected BankOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, LiveOpsConfig calendar, OfferResourcesProvider resources)
        : base(launchData, services, calendar, resources)
    {
        _bundleName = ReadState<BankOfferParameters>(launchData.ActionData.ParametersJson).Offer;
        _state = ReadState<BankOfferState>(launchData.ActionStateJson);
    }

    public override bool ShouldShowHudView => false;

    protected override bool NeedStartTimerFirstTimeImmediate => true;

    public override IReadOnlyList<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeDataForBank() => [.. GetAllPurchaseItemRuntimeData()];

    protected override string GetSaveSateJson() => RecordJson.Write(_state);

    protected override void InitializePurchases()
    {
        base.InitializePurchases();
        _state.OfferBundle = CopyBundle(_bundleName);
    }

    protected override IEnumerable<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeData()
    {
        if (_state.OfferBundle is { } bundle)
            _item ??= CreateItem(bundle, isActive: true, FinishByPurchase);
        return _item is null ? [] : [_item];
    }

    protected virtual void FinishByPurchase() => Finish();
}

/// <summary>What such an offer's entry in the calendar says beyond what all entries say.</summary>
public sealed record BankOfferParameters
{
    /// <summary>The name of the bundle that is sold.</summary>
    public string Offer { get; init; } = "";
}

/// <summary>Saves hold it by these names.</summary>
public sealed class BankOfferState
{
    public OfferBundle? OfferBundle { get; set; }
}
