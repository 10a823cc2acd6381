using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class RaccoonTests : LevelTest
{
    [Fact]
    public void BonusesFillItsBarAndAFullOneEarnsATrick()
    {
        Start("meadow_1_1");
        var raccoon = Scenes.Loaded.Select(scene => scene.Find<RaccoonBar>()).First(found => found is not null)!;
        var points = 0;
        raccoon.SceneObject.GetComponentInChildren<UskoRaccoonProgressCollector>()!.OnEffectReachProgressBar += added => points += added;
        foreach (var place in (Int2[])[new(1, 4), new(3, 4), new(5, 4), new(5, 2)])
            Put("Bomb", place);
        Rule.ActivateBonusByTap(new Int2(1, 4));
        Host.StepUntil(() => raccoon.IsShowingTrick, 10);
        Host.StepUntil(() => !raccoon.IsShowingTrick, 5);
        Assert.Equal(1, raccoon.ShownTricks);
        // Two points for each bomb, and one more for the last of a long chain.
        Assert.Equal(9, points);

        Match3.SetBoosterUnlockState(2, false);
        Assert.False(raccoon.SceneObject.IsActive);
    }

    [Fact]
    public void WhatItSaysStaysOnTheScreen()
    {
        Start("lawn");
        var raccoon = Scenes.Loaded.Select(scene => scene.Find<RaccoonBar>()).First(found => found is not null)!;
        raccoon.SceneObject.GetComponentInChildren<BubbleHint>()!.ShowBubbleHintManually();
        Host.Step(30);
        var body = (RectTransform)raccoon.SceneObject.GetComponentInChildren<BubbleWidth>()!.SceneObject.Find("Panel")!.Transform;
        Assert.True(body.SceneObject.GetComponentInParents<Canvas>()!.WorldToScreen(body.LocalToWorld(new Vector3(body.Rect.Min, 0))).X >= 0);
    }
}
