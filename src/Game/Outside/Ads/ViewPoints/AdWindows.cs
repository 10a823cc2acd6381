/*
 * Finds a view point with a ready ad and opens the windows that tell of a missing connection, of
 * no ads or of a reward. Each window gets its AdDlgType and the ad's id in a DataProvider, from
 * which AdAnalyticsComponent can take them to report how the window was left.
 */
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.SystemMessages;

namespace Orvat.DeveVudodad.Ads;

/// <summary>What all offers with ads show alike.</summary>
public sealed class AdWindows(AdsResourcesProvider resources, IViewStack viewStack, ITokens tokens, ISystemMessages systemMessages, List<IViewPoint> viewPoints)
{
    /// <summary>
    /// With no view points in the list this is true as well.
    /// </summary>
    public bool IsOffline => viewPoints.All(viewPoint => viewPoint.IsOffline);

    public async Task<IViewPoint?> FindReadyViewPoint(CancellationToken cancellation)
    {
        // Asks in list order and one at a time, so a later view point isn't initialized when an
        // earlier one is ready.
        foreach (var viewPoint in viewPoints)
            if (await viewPoint.IsAdReadyAsync(cancellation))
                return viewPoint;
        return null;
    }

    public Task ShowNoInternetConnection(AdDlgType type, Guid uniqueId) => systemMessages.ShowNoInternetConnection(new DataProvider(type, uniqueId));

    public Task ShowUnavailable(AdDlgType type, Guid uniqueId) =>
        viewStack.ShowModalView(new ViewData(resources.UnavailableWindow, LayersId.Windows, new DataProvider(type, uniqueId)));

    /// <param name="transaction">The counters follow when the player takes it.</param>
    public Task ShowAward(IAdReward reward, ITransaction transaction, AdDlgType type, Guid uniqueId) =>
        viewStack.ShowGoods(tokens, new ViewData(resources.AwardWindow, LayersId.Windows, new DataProvider(reward, type, uniqueId)), [transaction]);
}

/// <summary>By which name each of an offer's windows is told of.</summary>
public sealed record AdDialogs(AdDlgType Reward, AdDlgType NoAvailableAds, AdDlgType NoInternet);

/// <summary>Others know them by these names.</summary>
public enum AdDlgType
{
    /// <summary>
    /// Stands for a window that was given no type: AdAnalyticsComponent then reports nothing on
    /// closing, though a press of the watch button is still reported. Member names are sent as the
    /// window type, so renaming one changes the reported data.
    /// </summary>
    none = -1,
    chest_main = 0,
    chest_reward = 1,
    chest_no_available_ads = 2,
    chest_no_internet = 3,
    extra_lives_reward = 4,
    extra_lives_no_available_ads = 5,
    extra_lives_no_internet = 6,
    ad_bank_reward = 7,
    ad_bank_no_available_ads = 8,
    ad_bank_no_internet = 9,
    level_reward_x2_reward = 10,
    level_reward_x2_no_available_ads = 11,
    level_reward_x2_no_internet = 12,
}
