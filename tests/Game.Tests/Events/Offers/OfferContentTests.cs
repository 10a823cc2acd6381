using Game.Tests.LiveOps;
using Orvat.DeveVudodad.Offers.Impl;

namespace Game.Tests.Offers;

public sealed class OfferContentTests : HostTest
{
    [Fact]
    public void WhateverIsOfferedCanBeSoldAndSeen()
    {
        var offers = Assets.Load<OfferResourcesProvider>("live-ops/offers")!;
        var bundles = Calendars.All.SelectMany(calendar => calendar.OfferBundles).DistinctBy(bundle => bundle.BundleName).ToDictionary(bundle => bundle.BundleName);
        Assert.All(Calendars.Find(DailyOfferAction.ACTION_TYPE_STRING, WeeklyOfferAction.ACTION_TYPE_STRING, VorqOfferAction.ACTION_TYPE_STRING), action => Assert.All(
            RecordJson.Read<Dictionary<string, string>>(action.ParametersJson).Values, name => Assert.True(
                !bundles[name].IsTokensNullOrEmpty && offers.GetInAppData(name) is { Icon: not null, CustomItemTemplate: not null }, name)));
    }
}
