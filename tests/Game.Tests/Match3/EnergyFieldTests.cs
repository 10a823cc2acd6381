/*
 * Checks energy fields on one level through real slot hits and a real match. The first test drives
 * single slots with Hit and asks the system how near the field is to its end; the second reads the
 * damage of the rim slots from the field itself. Damage is kept per rim slot, so five hits spread
 * over two of them don't bring the field down.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class EnergyFieldTests : LevelTest
{
    [Fact]
    public void AFieldIsGoneWhenOneSlotOfItsRimHasTakenFiveHits()
    {
        Start("energy_47_1");
        var system = Services.Resolve<IEnergyFieldsSystem>();
        var (corner, side, inside) = (new Int2(2, 0), new Int2(3, 2), new Int2(3, 1));
        Assert.NotNull(Slots[inside]!.Chip);
        Assert.False(system.IsBoundarySlot(inside.x, inside.y));

        // The tap must not count: if it did, the corner would have four hits when the fourth round
        // starts, and the last-hit check there would fail.
        Hit(corner, HitReason.Tap);
        for (var hit = 0; hit < 4; hit++)
        {
            Assert.False(system.IsEnergyFieldClusterLastHitForBoundarySlot(corner.x, corner.y));
            Hit(corner, HitReason.BombExplosion);
            Hit(inside, HitReason.BombExplosion);
        }
        Hit(side, HitReason.BombExplosion);
        Assert.True(system.TryGetEnergyFieldBoundaryLastHitState(corner.x, corner.y, out var isLastHit) && isLastHit);
        Assert.False(system.IsAnyEnergyFieldMarkedForDestroy());

        Hit(corner, HitReason.BombExplosion);
        Assert.True(system.IsAnyEnergyFieldMarkedForDestroy());
        WaitForMove();
        Assert.Empty(ILiveContent.GetAll<UskoEnergyField>());
        Assert.False(Slots[inside]!.IsUnderHiddenArea);
    }

    [Fact]
    public void AMatchHitsTheSlotsBesideIt()
    {
        Start("energy_47_1");
        var field = ILiveContent.GetAll<UskoEnergyField>().Single();
        for (var x = 3; x <= 5; x++)
            Services.Resolve<Match3Field>().Add(Services.Resolve<Content>().GetTemplate<BaseChip>("ColorChip")!, Slots[new Int2(x, 3)]!, ItemColor.Silver);
        Rule.SetMode(PlayingMode.Matching);
        Host.StepUntil(() => field.BoundarySlots.Any(slot => field.GetBoundaryDamage(slot) > 0), atMostSeconds: 2);
        // The slot at x = 2 touches the match only diagonally, from (3, 3), and takes nothing; the
        // three slots right under the chips take one hit each.
        Assert.Equal([0, 1, 1, 1], Enumerable.Range(2, 4).Select(x => field.GetBoundaryDamage(Slots[new Int2(x, 2)]!)));
    }

    private void Hit(Int2 position, HitReason reason)
    {
        // A new match date sets each hit apart from the one before, and the steps let it play out
        // before the next.
        Rule.IncreaseMatchDate();
        Slots[position]!.TryHit(new HitInfo(Rule.MatchDate, reason, ignoreLastMatchDate: true));
        Host.Step(20);
    }
}
