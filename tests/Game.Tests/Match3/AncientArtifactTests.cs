using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.HollinOfUsko.Match3.Impl;
using Orvat.HollinOfUsko.Match3.Impl.AncientArtifact;

namespace Game.Tests.Match3;

public sealed class AncientArtifactTests : LevelTest
{
    [Fact]
    public void ThePearlTakesTheMostCommonColourAndGivesItToTheNext()
    {
        Start("casket_77");
        Open();
        Host.StepUntil(() => Slots.All.Exists(slot => slot.ReservedDamage > 0), atMostSeconds: 10);
        var byColor = ChipsByColor();
        var pearl = byColor.MaxBy(color => color.Value.Count).Key;
        var changed = Slots.All.Where(slot => slot.ReservedDamage > 0 && slot.Color != pearl).ToList();
        var former = Assert.Single(changed.Select(slot => slot.Color).Distinct());
        Assert.Equal(byColor.Where(color => color.Key != pearl).Max(color => color.Value.Count), changed.Count);
        Assert.False(Rule.IsPlayerFree);

        Host.StepUntil(() => changed[0].Color == pearl, atMostSeconds: 5);
        Assert.All(changed, slot => Assert.Equal(pearl, slot.Color));
        Assert.False(ChipsByColor().ContainsKey(former));
        WaitForMove();
        AssertNothingIsHeld();
    }

    [Fact]
    public void OfEqualsThePearlTakesTheFirst()
    {
        Start("casket_77");
        var chips = ILiveContent.GetAll<ColorChip>(chip => chip.ParentSlot.Exists());
        for (var i = 0; i < chips.Count; i++)
            chips[i].Repaint(i < 10 ? ItemColor.Red : i < 20 ? ItemColor.Blue : i < 24 ? ItemColor.Green : ItemColor.Yellow);
        var selector = Assets.Load<AncientArtifactTargetSelector>("match3/casket/colors")!;
        List<ItemColor> preset = [ItemColor.Green, ItemColor.Blue, ItemColor.Red];
        Assert.Equal(ItemColor.Blue, selector.GetMostCommonColor(Slots, needExcludeCannotBeHit: false, preset, out var slots));
        Assert.Equal(10, slots.Count);
        Assert.Equal(10, selector.GetRandomMostCommonColorSlots(Slots, ItemColor.Blue, preset, needExcludeCannotBeHit: true, out var target).Count);
        Assert.Equal(ItemColor.Red, target);
        Assert.Empty(selector.GetRandomMostCommonColorSlots(Slots, ItemColor.Blue, [ItemColor.Blue], needExcludeCannotBeHit: true, out _));
    }

    [Fact]
    public void ALevelLeftWhileThePearlWorksLeavesNothingBehind()
    {
        Start("casket_77");
        Open();
        Host.StepUntil(() => Slots.All.Exists(slot => slot.ReservedDamage > 0), atMostSeconds: 10);
        Services.Resolve<IMatch3Scene>().FailLevel(isFailByNoMoreMoves: false);
        Host.StepUntil(() => IsWon is not null, atMostSeconds: 10);
        AssertNothingIsLeft();
    }

    private Dictionary<ItemColor, List<Slot>> ChipsByColor() => Slots.All.Where(slot => slot.Chip is ColorChip).GroupBy(slot => slot.Color).ToDictionary(color => color.Key, color => color.ToList());

    private void Open()
    {
        var slot = ILiveContent.GetAll<UskoAncientArtifact>()[0].ParentSlot!;
        for (var hit = 0; hit < 3; hit++)
        {
            Rule.IncreaseMatchDate();
            slot.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion, ignoreLastMatchDate: true));
            Host.Step(30);
        }
    }
}
