using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>How the bank shows the offers of the calendar.</summary>
public sealed class OfferResourcesProvider : DataAsset
{
    [Authored] private Dictionary<string, InAppData> _inAppData = [];

    public InAppData? GetInAppData(string actionId)
    {
        if (_inAppData.TryGetValue(actionId, out var look))
            return look;
        Log.Exception(new KeyNotFoundException($"#OfferResourcesProvider# No resources found for action {actionId}"));
        return null;
    }
}
