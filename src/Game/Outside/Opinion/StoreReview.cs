using Orvat.Framework.Build;
using Orvat.Framework.Localization;
using Orvat.Framework.Platforms;
using Orvat.HollinOfUsko.UserReview;

namespace Orvat.DeveVudodad.StoreReview.Impl;

/// <summary>Leads to the game's page in a store. A desktop has no window of its own for that.</summary>
public sealed class StoreReview(IBuildDescriptionProvider build, ILocalization localization) : IStoreReview
{
    private const string ProductName = "Hollin of Usko";

    public void RequestRating()
    {
        if (build.StorePage.Length == 0)
        {
            Log.Info("#StoreReview# No store sells this build");
            return;
        }
        NativeDialog.OpenDialog(
            localization.Format("rate_title", ProductName), localization.Format("rate_text", ProductName), localization.GetText("rate_later"), localization.GetText("rate_never"),
            localization.GetText("rate_now"), acceptAction: null, neutralAction: null, declineAction: () => Device.OpenAddress(build.StorePage));
    }
}
