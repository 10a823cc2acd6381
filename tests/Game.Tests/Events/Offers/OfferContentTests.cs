using Game.Tests.LiveOps;
using Orvat.DeveVudodad.Offers.Impl;

namespace Game.Tests.Offers;

public sealed class OfferContentTests : HostTest
{
    [Fact]
    public void WhateverIsOfferedCanBeSoldAndSeen()
    {
        var offers = Assets.Load<OfferResourcesProvider>("live-ops/offers")!;
        var bundles = Calendars.All.SelectMany(calendar => calendar.OfferBundles).ToList();
        Assert.All(bundles, bundle => Assert.True(
            !bundle.IsTokensNullOrEmpty && offers.GetInAppData(bundle.BundleName) is { Icon: not null, CustomItemTemplate: not null }, bundle.BundleName));
        Assert.All(Calendars.Find(DailyOfferAction.ACTION_TYPE_STRING, WeeklyOfferAction.ACTION_TYPE_STRING, VorqOfferAction.ACTION_TYPE_STRING), action => Assert.All(
            RecordJson.Read<Dictionary<string, string>>(action.ParametersJson).Values, name => Assert.Contains(bundles, bundle => bundle.BundleName == name)));
    }
}
