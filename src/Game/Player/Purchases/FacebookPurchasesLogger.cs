using System.Globalization;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Reports purchases to an advertiser, where the configuration wants it and the platform has its program.</summary>
public sealed class FacebookPurchasesLogger(RemoteConfig remoteConfig)
{
    private readonly bool _isEnabled = remoteConfig.IsFacebookPurchasesLogEnabled;

    public void Log(OnBuyVerifiedSignal purchase)
    {
        var price = purchase.PriceCurrency.ToString(CultureInfo.InvariantCulture);
        Engine.Log.Info(
            $"#FacebookPurchasesLogger# Facebook purchase log. ProductId: {purchase.OrvatPackId}, Price: {price}, Currency: {purchase.Currency}");
        // No desktop has that program.
        if (_isEnabled)
            Engine.Log.Error("Unable to log Facebook purchase because Facebook is not initialized");
    }
}
