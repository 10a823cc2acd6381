using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class ComboTests : LevelTest
{
    [Fact]
    public void CountsTheBonusesThatSetEachOtherOffAndGoes()
    {
        Start("meadow_1_1");
        var scene = Services.Resolve<Match3SceneSubmodule>();
        for (var x = 1; x < 6; x += 2)
            Put("Bomb", new Int2(x, 4));
        Rule.ActivateBonusByTap(new Int2(1, 4));
        var shown = new List<string>();
        Host.StepUntil(() =>
        {
            if (Scenes.Loaded.Select(loaded => loaded.Find<ComboCounter>()).FirstOrDefault(found => found is not null) is { } counter
                && counter.SceneObject.Find("Burst/Number")!.GetComponent<Text>()!.Value is { Length: > 0 } number && !shown.Contains(number))
                shown.Add(number);
            return shown.Count > 0 && scene.ComboNumber.CurrentValue == 0;
        }, 10);
        Host.Step(60);
        Assert.Equal("2", shown[0]);
        Assert.DoesNotContain(Scenes.Loaded, loaded => loaded.Find<ComboCounter>() is not null);
    }
}
