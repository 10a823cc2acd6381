using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>Sells bundles of the calendar for a while, each of them once.</summary>
public abstract class OfferAction(LiveOpsActionLaunchData launchData, LiveOpsActionServices services, LiveOpsConfig calendar, OfferResourcesProvider resources)
    : BaseLiveOpsAction(launchData, services)
{
    public override bool IsUnsold => !IsAnythingSold;

    /// <summary>An own one: running offers stay as they are, whatever becomes of the calendar.</summary>
    protected OfferBundle? CopyBundle(string name)
    {
        if (Array.Find(calendar.OfferBundles, bundle => bundle.BundleName == name) is { IsTokensNullOrEmpty: false } bundle)
            return new OfferBundle(bundle);
        LogException($"Can't get OfferBundle \"{name}\" for action {ActionId}");
        return null;
    }

    protected PurchaseItemRuntimeData? CreateItem(OfferBundle bundle, bool isActive, Action onPurchase) => resources.GetInAppData(bundle.BundleName) is { } look
        ? new PurchaseItemRuntimeData(Guid, bundle, isActive, look, ShowPriority, onPurchase, isLargeItem: true)
        : null;

    protected TState ReadState<TState>(string? json) where TState : class, new()
    {
        if (!TryDeserializeState<TState>(json, out var state) && !string.IsNullOrEmpty(json))
            LogException($"Unable to Deserialize State for action \"{ActionId}\" from Json:\n\"{json}\"\nState set as default");
        return state;
    }

    private void LogException(string problem) => Log.Exception(new InvalidOperationException($"#{GetType().Name}# {problem}"));
}
