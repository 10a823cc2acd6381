using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class PotionTests : LevelTest
{
    private static readonly Int2[] Shelf = [new(2, 2), new(2, 3), new(2, 4)];

    [Fact]
    public void AShelfGoesWithItsLastBottle()
    {
        Start("potions_61_1");
        foreach (var position in Shelf)
        {
            Assert.All(Shelf, place => Assert.IsType<Potion>(Slots[place]!.Block));
            Rule.IncreaseMatchDate();
            Slots[position]!.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion, ignoreLastMatchDate: true));
            Host.Step(60);
        }
        WaitForMove();
        Assert.All(Shelf, place => Assert.Null(Slots[place]!.Block));
        Assert.Equal(3, ILiveContent.Count<Potion>());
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
