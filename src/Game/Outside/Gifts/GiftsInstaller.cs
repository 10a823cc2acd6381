using Orvat.DeveVudodad.Gifts.Impl;
using Orvat.Framework.Analytics;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.Gifts;

public sealed class GiftsInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.BindEvent<OnDlgGiftsSignal>(signal =>
            new DlgGift(signal.Visit.StepTime, signal.Visit.GetTaps(), AnalyticsUtils.ToGuid(signal.UniqueId), signal.Exit));
        Container.BindAll<ServerGiftsModule>();
        Container.BindCheatsPart<GiftsCheatsPart>();
    }
}
