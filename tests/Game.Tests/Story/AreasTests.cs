using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;

namespace Game.Tests.Story;

public sealed class AreasTests : GameTest
{
    private static bool HasDucks => Scenes.Active.Find("Life/Ducks")!.IsActive;

    private static bool HasBarrier => Scenes.Active.Find("Areas/Barrier")!.IsActive;

    [Fact]
    public void WhatBelongsToAnAreaComesAndGoesWhenItOpens()
    {
        WaitForHome();
        Assert.Equal((false, true), (HasDucks, HasBarrier));
        var areas = Scenes.Active.Find<AreasController>()!;
        areas.UnlockArea((int)AreaId.LakeArea, null);
        Assert.Equal((true, true), (HasDucks, HasBarrier));
        areas.UnlockArea((int)AreaId.SettlementArea, null);
        Host.StepUntil(() => !HasBarrier, 2);
    }
}
