using Game.Tests.LiveOps;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Offers.Impl;

namespace Game.Tests.Offers;

public sealed class OfferContentTests : HostTest
{
    [Fact]
    public void WhateverIsOfferedCanBeSoldAndSeen()
    {
        var offers = Assets.Load<OfferResourcesProvider>("live-ops/offers")!;
        var bundles = Calendars.All.SelectMany(calendar => calendar.OfferBundles).DistinctBy(bundle => bundle.BundleName).ToDictionary(bundle => bundle.BundleName);
        Assert.All(
            Calendars.Find(
                DailyOfferAction.ACTION_TYPE_STRING, WeeklyOfferAction.ACTION_TYPE_STRING, VorqOfferAction.ACTION_TYPE_STRING, SpecialOfferAction.ACTION_TYPE_STRING,
                UwpTestPurchaseAction.ACTION_TYPE_STRING, ThreeInOneAction.ACTION_TYPE_STRING, OnePlusOneAction.ACTION_TYPE_STRING, PiggyBankAction.ACTION_TYPE_STRING),
            action => Assert.All(GetBundles(action.ParametersJson), name => Assert.True(
                // What is given away needs no place in the bank, and what sells others together has nothing of its own.
                bundles[name].ItemOrvatStoreId == "" || offers.GetInAppData(name) is { Icon: not null, CustomItemTemplate: not null }, name)));
    }

    private static IEnumerable<string> GetBundles(string parameters)
    {
        foreach (var text in RecordJson.Read<Dictionary<string, object>>(parameters).Values.OfType<string>())
            foreach (var variant in CohortDependentParametersInterpreter.SplitStringToParameterVariantsStrings(text))
                yield return CohortDependentParametersInterpreter.ConvertStringToParameterVariant(variant).Value;
    }
}
