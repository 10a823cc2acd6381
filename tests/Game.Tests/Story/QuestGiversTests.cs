using Game.Tests.LevelWindows;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.HollinOfUsko.LevelWindows.Impl;

namespace Game.Tests.Story;

public sealed class QuestGiversTests : GameTest
{
    private const int FirstChapter = 5;

    /// <summary>The boat lies where the mist was, which took all taps.</summary>
    [Fact]
    public void WhatTheMistHasLeftCanBeTouched()
    {
        WaitForHome();
        StartAfterLevels(FirstChapter);
        WaitForHome();
        Touch(Scenes.Active.Find<CityLayer>()!.GetCityObjectById((int)CityObjectId.Raft));
        WaitFor<LevelDialogController>();
    }

    private void Touch(SceneObject giver)
    {
        var place = giver.Transform.Position;
        Camera.Main!.Transform.Position = Camera.Main.Transform.Position with { X = place.X, Y = place.Y };
        Host.Step(2);
        Host.Input.Tap(Camera.Main.WorldToScreen(place + new Vector3(0, 0.3f, 0)));
    }
}
