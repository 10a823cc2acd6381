using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class PotionTests : LevelTest
{
    private static readonly Int2[] Shelf = [new(2, 2), new(2, 3), new(2, 4)];

    [Fact]
    public void EachBottleCountsAndAShelfGoesWithItsLastOne()
    {
        Start("potions_61_1");
        var goal = Assert.Single(Session.GetGoals.OfType<CollectionGoal>());
        foreach (var position in Shelf)
        {
            Assert.Equal(6 - Array.IndexOf(Shelf, position), goal.RealCount);
            Assert.All(Shelf, place => Assert.IsType<Potion>(Slots[place]!.Block));
            Rule.IncreaseMatchDate();
            Slots[position]!.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion, ignoreLastMatchDate: true));
            Host.Step(60);
        }
        WaitForMove();
        Assert.All(Shelf, place => Assert.Null(Slots[place]!.Block));
        Assert.Equal((3, 3), (ILiveContent.Count<Potion>(), goal.RealCount));
    }

    /// <summary>Two shelves of three bottles each.</summary>
    [Fact]
    public void BottlesThatGoTogetherStandOnOneShelf()
    {
        Start("potions_61_1");
        Host.Step(2);
        var surfaces = ILiveContent.GetAll<UskoDynamicTilemapSlotRenderer>();
        Assert.Equal([8, 8], surfaces.Select(CountTiles));
        foreach (var position in Shelf)
        {
            Rule.IncreaseMatchDate();
            Slots[position]!.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion, ignoreLastMatchDate: true));
            Host.Step(60);
        }
        Assert.Equal([0, 8], surfaces.Select(CountTiles).Order());

        int CountTiles(UskoDynamicTilemapSlotRenderer surface)
        {
            var tilemap = surface.SceneObject.GetComponentInChildren<Tilemap>()!;
            return new Area(Int2.Zero, Session.Design.fieldSize + Int2.One).GetPoints().Count(point => tilemap.Get(point.x, point.y)?.Sprite is not null);
        }
    }

    [Fact]
    public void FullBottlesTakeTheNextColourAfterEachMove()
    {
        Start("potions_61_1");
        var (full, empty) = ((Potion)Slots[Shelf[0]]!.Block!, (Potion)Slots[Shelf[1]]!.Block!);
        Assert.Equal(ItemColor.Yellow, full.Color);
        empty.TurnOff();
        var move = FindMoves().First(move => move.Solution.Contents?.All(content => content.ParentSlot!.Y > 5) == true);
        Play(move.From, move.To);
        Assert.Equal(ItemColor.Green, full.Color);
        Assert.Equal(ItemColor.Yellow, empty.Color);
    }
}
