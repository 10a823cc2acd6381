/*
 * Plays prepared levels and checks which parts of a box are still visible after each hit. A test
 * starts a level, strikes slots directly with a HitInfo or through a real swap, steps the host so
 * the hit can play out, and then compares the names from GetShown. The order matters, since
 * GetShown reads the scene as it stands at that moment.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

/// <summary>What stands on several slots and is emptied piece by piece.</summary>
public sealed class PackedBoxTests : LevelTest
{
    [Fact]
    public void AHamperGivesOneThingAHitAndComesFullInItsNextLife()
    {
        Start("hampers_57_1");
        var hamper = ILiveContent.GetAll<UskoService>()[0];
        var goal = Session.GetGoals.OfType<UskoDamageServiceGoal>().Single();
        Assert.Equal(["Teapot", "Cup", "Sugar"], GetShown(hamper));
        Slot[] covered = [.. hamper.OccupiedSlots];
        // One HitInfo is shared by all the covered slots, so they report the same explosion and
        // the hamper loses one thing, not one for each slot.
        var explosion = NextHit(HitReason.BombExplosion);
        foreach (var slot in covered)
            slot.TryHit(explosion);
        Host.Step(60);
        Assert.Equal(["Teapot", "Cup"], GetShown(hamper));
        Assert.Equal(5, goal.RealCount);
        // Each round draws a fresh match date, so two strikes on the same slot count separately
        // and take the last two things.
        for (var i = 0; i < 2; i++)
        {
            covered[^1].TryHit(NextHit(HitReason.BombExplosion));
            Host.Step(60);
        }
        Assert.True(hamper.IsKillInitedOnce);
        Assert.All(covered, slot => Assert.Null(slot.Block));
        WaitForMove();
        Start("hampers_57_1");
        Assert.All(ILiveContent.GetAll<UskoService>(), next => Assert.Equal((3, 3), (next.Layer, GetShown(next).Count())));
    }

    [Fact]
    public void DrinksGoByTheirColoursOrOneAfterTheOther()
    {
        Start("cocktails_60_1");
        var tray = ILiveContent.GetAll<UskoColorCocktail>().Find(tray => tray.ParentSlot!.position == new Int2(1, 5))!;
        Match(ItemColor.Red);
        Assert.Equal(["Second", "Third", "Fourth"], GetShown(tray));
        Match(ItemColor.Green);
        Assert.Equal(["Second", "Third", "Fourth"], GetShown(tray));
        Match(ItemColor.Red);
        Assert.Equal(["Third", "Fourth"], GetShown(tray));
        Assert.False(tray.IsColorWanted(ItemColor.Red));
        // A bomb has no colour to match, so it takes the next drink in order: Third goes and
        // Fourth stays.
        tray.ParentSlot!.TryHit(NextHit(HitReason.BombExplosion));
        Host.Step(60);
        Assert.Equal(["Fourth"], GetShown(tray));
        Assert.Equal(1, tray.Layer);

        // Row 4 lies right below the tray.
        void Match(ItemColor color)
        {
            // Neighbours differ by 1 sideways and by 2 upwards, modulo 3, so no accidental match
            // can arise: (0,4) gives 2, (1,4) gives 0 and (2,4) gives 1.
            foreach (var slot in Slots.All.Where(slot => slot.Chip is IColored && slot.Y < 6))
                ((IColored)slot.Chip!).Color = ItemColor.Cyan + ((slot.X + (2 * slot.Y)) % 3);
            // The third chip waits one row lower, so the swap below completes the three in row 4.
            foreach (var position in (Int2[])[new(0, 4), new(1, 4), new(2, 3)])
                ((IColored)Slots[position]!.Chip!).Color = color;
            Play(new Int2(2, 3), new Int2(2, 4));
        }
    }

    private static IEnumerable<string> GetShown(BaseSlotContent box) => box.SceneObject.Find("Body")!.Children.Skip(1).Where(item => item.IsActive).Select(item => item.Name);

    private HitInfo NextHit(HitReason reason)
    {
        Rule.IncreaseMatchDate();
        return new HitInfo(Rule.MatchDate, reason);
    }
}
