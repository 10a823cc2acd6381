using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Sells one bundle of the calendar for a while, once. It has neither icon nor window of its own: the bank shows it.</summary>
public abstract class BankOfferAction : BaseLiveOpsAction
{
    private readonly LiveOpsConfig _calendar;
    private readonly OfferResourcesProvider _resources;
    private readonly BankOfferParameters _parameters;
    private readonly BankOfferState _state;
    private PurchaseItemRuntimeData? _item;

    protected BankOfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, LiveOpsConfig calendar, OfferResourcesProvider resources)
        : base(launchData, services)
    {
        _calendar = calendar;
        _resources = resources;
        TryDeserializeState(launchData.ActionData.ParametersJson, out _parameters);
        if (!TryDeserializeState(launchData.ActionStateJson, out _state) && !string.IsNullOrEmpty(launchData.ActionStateJson))
            LogException($"Unable to Deserialize State for action \"{ActionId}\" from Json:\n\"{launchData.ActionStateJson}\"\nState set as default");
    }

    public override bool ShouldShowHudView => false;

    protected override bool NeedStartTimerFirstTimeImmediate => true;

    public override IReadOnlyList<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeDataForBank() => [.. GetAllPurchaseItemRuntimeData()];

    protected override string GetSaveSateJson() => RecordJson.Write(_state);

    /// <summary>The bundle stays the same for this run, whatever becomes of the calendar meanwhile.</summary>
    protected override void InitializePurchases()
    {
        base.InitializePurchases();
        if (Array.Find(_calendar.OfferBundles, bundle => bundle.BundleName == _parameters.Offer) is { } bundle)
            _state.OfferBundle = new OfferBundle(bundle);
        else
            LogException($"Can't get OfferBundle for action {ActionId}");
    }

    protected override IEnumerable<PurchaseItemRuntimeData> GetAllPurchaseItemRuntimeData()
    {
        if (_item is null && _state.OfferBundle is { IsTokensNullOrEmpty: false } bundle && _resources.GetInAppData(ActionId) is { } look)
            _item = new PurchaseItemRuntimeData(Guid, bundle, isActive: true, look, ShowPriority, FinishByPurchase, isLargeItem: true);
        return _item is null ? [] : [_item];
    }

    protected virtual void FinishByPurchase() => Finish();

    private void LogException(string problem) => Log.Exception(new InvalidOperationException($"#{GetType().Name}# {problem}"));
}

/// <summary>What an offer's entry in the calendar says beyond what all entries say.</summary>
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
