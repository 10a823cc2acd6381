using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Has a single bundle, and ends when it is taken.</summary>
public abstract class BundleOfferAction : OfferAction
{
    private readonly BundleOfferState _state;
    private PurchaseItemRuntimeData? _item;

    protected BundleOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, OfferServices own) : base(launchData, services, own) =>
        _state = ReadState<BundleOfferState>(launchData.ActionStateJson);

    protected virtual string BundleParameter => ReadParameters<BundleOfferParameters>().Offer;

    public override IReadOnlyList<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeDataForBank() => [.. GetAllPurchaseItemRuntimeData()];

    protected override string GetSaveSateJson() => RecordJson.Write(_state);

    protected override void InitializePurchases()
    {
        base.InitializePurchases();
        _state.OfferBundle = CopyBundle(BundleParameter);
    }

    protected override IEnumerable<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeData()
    {
        if (_state.OfferBundle is { } bundle)
            _item ??= CreateItem(bundle, isActive: true, FinishByPurchase);
        return _item is null ? [] : [_item];
    }

    protected override IDataProvider GetWindowData(OfferWindowAnalyticsData analyticsData) =>
        new DataProvider(base.GetWindowData(analyticsData), GetAllPurchaseItemRuntimeData().FirstOrDefault());

    protected virtual void FinishByPurchase() => Finish();
}

/// <summary>What such an offer's entry in the calendar says beyond what all entries say.</summary>
public sealed record BundleOfferParameters
{
    /// <summary>The name of the bundle that is sold.</summary>
    public string Offer { get; init; } = "";
}

/// <summary>Saves hold it by these names.</summary>
public sealed class BundleOfferState
{
    public OfferBundle? OfferBundle { get; set; }
}
