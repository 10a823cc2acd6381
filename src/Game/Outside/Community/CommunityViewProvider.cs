using Orvat.Framework;
using Orvat.Framework.Analytics;
using Orvat.Framework.Gui;
using Orvat.Framework.SystemMessages;

namespace Orvat.HollinOfUsko.Community.Impl;

public interface ICommunityViewProvider
{
    /// <summary>Until the window is closed.</summary>
    Task ShowView(ICommunityPromoChannel promo, CommunityPromoAnalyticsFrom from);
}

/// <summary>Opens a page's window, or says that there is no way to any page now.</summary>
public sealed class CommunityViewProvider(IViewStack viewStack, IInternetStatus internetStatus, ISystemMessages systemMessages) : ICommunityViewProvider
{
    public Task ShowView(ICommunityPromoChannel promo, CommunityPromoAnalyticsFrom from) => internetStatus.States.HasFlag(InternetStates.NotAvailableInternet)
        ? systemMessages.ShowNoInternetConnection(new DataProvider(new AnalyticDataProvider<string>("community_no_internet")))
        : viewStack.ShowModalView(new ViewData(promo.ViewReference, LayersId.Main, new DataProvider(promo, from)));
}
