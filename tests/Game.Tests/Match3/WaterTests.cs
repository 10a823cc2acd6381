using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class WaterTests : LevelTest
{
    /// <summary>The pond's water as the level begins: two rows of three.</summary>
    private static readonly Int2[] Pond = [new(2, 2), new(2, 3), new(3, 2), new(3, 3), new(4, 2), new(4, 3)];

    public WaterTests() => Start("pond_13_1");

    [Fact]
    public void AMatchThatTouchesWaterFloodsItsOtherSlots()
    {
        foreach (var row in (int[])[0, 1, 2])
            Services.Resolve<Match3Field>().Add(Services.Resolve<Content>().GetTemplate<BaseChip>("ColorChip")!, Slots[new Int2(3, row)]!, ItemColor.Silver);
        Rule.SetMode(PlayingMode.Matching);
        WaitForMove();
        Assert.Superset([.. Pond, new(3, 0), new(3, 1)], FindWater());
    }

    [Fact]
    public void ARocketTakesWaterAlongFromWhereItMeetsIt()
    {
        Fire("RocketHorizontal", new Int2(0, 3));
        var water = FindWater();
        Assert.Superset([new(5, 3), new(6, 3)], water);
        Assert.DoesNotContain(new Int2(0, 3), water);
        Assert.DoesNotContain(new Int2(1, 3), water);
    }

    [Fact]
    public void ABombInTheWaterFloodsAllThatItReaches()
    {
        Fire("Bomb", new Int2(2, 2));
        Assert.Superset([new(1, 1), new(1, 3), new(3, 1)], FindWater());
    }

    [Fact]
    public void TheNextLevelBeginsWithItsOwnWater()
    {
        Fire("RocketVertical", new Int2(3, 3));
        var surface = ILiveContent.GetAll<UskoDynamicTilemapSlotRenderer>().Single();
        Assert.Equal(TilemapSide.Full, GetSide(surface, new Int2(3, 3)));
        Match3.RestartLevel(null);
        Host.StepUntil(() => ILiveContent.Count<UskoWaterView>() == Pond.Length, atMostSeconds: 10);
        WaitForMove();
        Assert.Equal(Pond.Order(), FindWater().Order());
    }

    private HashSet<Int2> FindWater() => [.. Slots.All.Where(slot => slot.FindModifier<UskoWater>() is not null).Select(slot => slot.position)];

    private void Fire(string bonus, Int2 position)
    {
        Put(bonus, position);
        Rule.IncreaseMatchDate();
        Slots[position]!.TryHit(new HitInfo(Rule.MatchDate, HitReason.Tap, Slots[position], ignoreLastMatchDate: true));
        WaitForMove();
    }
}
