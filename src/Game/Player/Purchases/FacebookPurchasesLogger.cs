using System.Globalization;
using Orvat.DeveVudodad.Nakama;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Reports purchases to an advertiser, where the configuration wants it and the platform has its program.</summary>
public sealed class FacebookPurchasesLogger(RemoteConfig remoteConfig, IFacebook facebook)
{
    private readonly bool _isEnabled = remoteConfig.IsFacebookPurchasesLogEnabled;

    public void Log(OnBuyVerifiedSignal purchase)
    {
        var price = purchase.PriceCurrency.ToString(CultureInfo.InvariantCulture);
        Engine.Log.Info(
            $"#FacebookPurchasesLogger# Facebook purchase log. ProductId: {purchase.OrvatPackId}, Price: {price}, Currency: {purchase.Currency}");
        if (!_isEnabled)
            return;
        if (!facebook.IsInitialized)
        {
            Engine.Log.Error("Unable to log Facebook purchase because Facebook is not initialized");
            return;
        }
        facebook.LogPurchase(
            purchase.PriceCurrency, purchase.Currency,
            new Dictionary<string, object> { ["ProductId"] = purchase.OrvatPackId, ["Price"] = price, ["Currency"] = purchase.Currency });
        Engine.Log.Info("#FacebookPurchasesLogger# Facebook purchase log sent");
    }
}
