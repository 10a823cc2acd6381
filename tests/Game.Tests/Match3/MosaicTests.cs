using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class MosaicTests : LevelTest
{
    [Fact]
    public void BottlesPaintTheMosaicsInTheirOrderAndSetTheirSlotsFree()
    {
        Start("mosaics_46_1");
        var (first, second) = (Find(order: 0), Find(order: 1));
        Break(first.UnpaintedTilesCount - 1);
        Host.Step(120);
        Assert.False(first.IsMarkedForDestroy);
        Break(2);
        Assert.True(first.IsMarkedForDestroy);
        Assert.Equal(7, second.UnpaintedTilesCount);
        Assert.All(first.OccupiedSlots, slot => Assert.True(slot.IsUnderHiddenArea));

        Host.StepUntil(() => ILiveContent.Count<UskoMosaic>() == 1, atMostSeconds: 5);
        WaitForMove();
        Assert.False(Slots[Int2.Zero]!.IsUnderHiddenArea);
        Assert.NotNull(Slots[Int2.Zero]!.Chip);
    }

    [Fact]
    public void APressedTileGivesALittle()
    {
        Start("mosaic_45_1");
        var pressed = Slots[new Int2(3, 2)]!.Transform.Position;
        Host.StepUntil(() => Slots.IsInputForAllSlotsEnabled, atMostSeconds: 5);
        Host.Input.Tap(Camera.Main!.WorldToScreen(pressed));
        Host.Step(2);
        Assert.Equal(pressed.To2D(), Assert.Single(ILiveContent.GetAll<MosaicTile>(tile => tile.Transform.LocalScale.X < 1)).Transform.Position.To2D());
    }

    private static UskoMosaic Find(int order) => ILiveContent.GetAll<UskoMosaic>(mosaic => mosaic.TargetQueueOrder == order).Single();

    /// <summary>Breaks bottles one by one, as matches beside them do.</summary>
    private void Break(int count)
    {
        for (var place = 0; place < count; place++)
        {
            var position = new Int2(place % 4 + 2, 5 + place / 4);
            Put("MosaicBottle", position);
            Rule.IncreaseMatchDate();
            Slots[position]!.TryHit(new HitInfo(Rule.MatchDate, HitReason.Near, ignoreLastMatchDate: true));
        }
        Host.Step(30);
    }
}
