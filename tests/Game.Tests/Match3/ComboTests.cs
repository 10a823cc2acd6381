using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.HollinOfUsko.Match3.Impl;
using R3;

namespace Game.Tests.Match3;

public sealed class ComboTests : LevelTest
{
    [Fact]
    public void CountsTheBonusesThatSetEachOtherOffAndGoes()
    {
        Start("meadow_1_1");
        var combo = Services.Resolve<BonusCombo>();
        for (var x = 1; x < 6; x += 2)
            Put("Bomb", new Int2(x, 4));
        Rule.ActivateBonusByTap(new Int2(1, 4));
        var shown = new List<string>();
        Host.StepUntil(() =>
        {
            if (Scenes.Loaded.Select(loaded => loaded.Find<ComboCounter>()).FirstOrDefault(found => found is not null) is { } counter
                && counter.SceneObject.Find("Burst/Number")!.GetComponent<Text>()!.Value is { Length: > 0 } number && !shown.Contains(number))
                shown.Add(number);
            return shown.Count > 0 && combo.ComboNumber.CurrentValue == 0;
        }, 10);
        Host.Step(60);
        Assert.Equal("2", shown[0]);
        Assert.DoesNotContain(Scenes.Loaded, loaded => loaded.Find<ComboCounter>() is not null);
    }

    [Fact]
    public void LeavesTheBoardToThePlayerWhenItRests()
    {
        Start("lawn");
        for (var x = 1; x < 6; x += 2)
            Put("Bomb", new Int2(x, 7));
        Rule.ActivateBonusByTap(new Int2(1, 7));
        Host.StepUntil(IsShown, 5);
        Host.StepUntil(() => Rule.Mode.CurrentValue == PlayingMode.Wait);
        Host.Step(15);
        Assert.False(IsShown());

        static bool IsShown() => Scenes.Loaded.Any(loaded => loaded.Find<ComboCounter>() is not null);
    }

    /// <summary>An object may come back as the next bonus.</summary>
    [Fact]
    public void CountsTheBonusesThatComeMeanwhile()
    {
        Start("meadow_1_1");
        var combo = Services.Resolve<BonusCombo>();
        var highest = 0;
        using var subscription = combo.ComboNumber.Subscribe(number => highest = Math.Max(highest, number));
        var bomb = Blow(Slots.All[0]);
        Assert.Same(bomb, Blow(Slots.All[^1]));
        Host.StepUntil(() => highest > 0 && combo.ComboNumber.CurrentValue == 0);
        Assert.Equal(2, highest);

        BaseChip Blow(Slot slot)
        {
            var bomb = Put("Bomb", slot.position);
            Rule.IncreaseMatchDate();
            slot.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion));
            Host.StepUntil(() => bomb.IsKillInitedOnce);
            return bomb;
        }
    }
}
