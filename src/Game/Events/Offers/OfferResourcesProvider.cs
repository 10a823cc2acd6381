using Orvat.DeveVudodad.Purchases.Impl;

namespace Orvat.DeveVudodad.Offers.Impl;

/// <summary>How the bundles of the calendar look, by their names.</summary>
public sealed class OfferResourcesProvider : DataAsset
{
    [Authored] private Dictionary<string, InAppData> _inAppData = [];

    public InAppData? GetInAppData(string bundleName)
    {
        if (_inAppData.TryGetValue(bundleName, out var look))
            return look;
        Log.Exception(new KeyNotFoundException($"#OfferResourcesProvider# No resources found for bundle {bundleName}"));
        return null;
    }
}
