/*
 * Starts a level with a pond of six slots for each test, brings about a match or sets off a bonus,
 * and looks at which slots have water afterwards. FindNewWater leaves out the pond and sorts by
 * column, then by row, so that whole lists can be compared.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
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
        // Three silver chips fill column 3 from row 0 to 2. The top one lies in the pond at (3,
        // 2), so only the two others are new water.
        foreach (var row in (int[])[0, 1, 2])
            Services.Resolve<Match3Field>().Add(Services.Resolve<Content>().GetTemplate<BaseChip>("ColorChip")!, Slots[new Int2(3, row)]!, ItemColor.Silver);
        Rule.SetMode(PlayingMode.Matching);
        WaitForMove();
        Assert.Equal([new(3, 0), new(3, 1)], FindNewWater());
    }

    [Fact]
    public void ARocketTakesWaterAlongFromWhereItMeetsIt()
    {
        Fire("RocketHorizontal", new Int2(0, 3));
        // The rocket starts at (0, 3), left of the pond: columns 0 and 1 stay dry, 2 to 4 were wet
        // before, and 5 and 6 are flooded.
        Assert.Equal([new(5, 3), new(6, 3)], FindNewWater());
    }

    [Fact]
    public void ABombInTheWaterFloodsAllThatItReaches()
    {
        Fire("Bomb", new Int2(2, 2));
        // Three samples only; other slots may be wet as well.
        Assert.All((Int2[])[new(1, 1), new(1, 3), new(3, 1)], slot => Assert.Contains(slot, FindNewWater()));
    }

    [Fact]
    public void TheNextLevelBeginsWithItsOwnWater()
    {
        Fire("RocketVertical", new Int2(3, 3));
        var top = new Int2(3, 6);
        // The water has to be drawn at the top first, or the last assertion would prove nothing
        // about the restart.
        Host.StepUntil(() => FindSurface().Get(top.x, top.y) is not null, atMostSeconds: 2);
        Match3.RestartLevel(null);
        Host.StepUntil(() => ILiveContent.Count<UskoWaterView>() == Pond.Length, atMostSeconds: 10);
        // The views can be there before their tiles are drawn, so the tiles are waited for
        // separately.
        Host.StepUntil(() => FindSurface().Get(Pond[0].x, Pond[0].y) is not null, atMostSeconds: 2);
        Assert.Empty(FindNewWater());
        Assert.Null(FindSurface().Get(top.x, top.y));

        static Tilemap FindSurface() => ILiveContent.GetAll<UskoDynamicTilemapSlotRenderer>().Single().SceneObject.GetComponentsInChildren<Tilemap>().Single();
    }

    private IEnumerable<Int2> FindNewWater() =>
        Slots.All.Where(slot => slot.FindModifier<UskoWater>() is not null).Select(slot => slot.position).Except(Pond).OrderBy(slot => (slot.x, slot.y));

    private void Fire(string bonus, Int2 position)
    {
        Put(bonus, position);
        // A move from a slot to itself is a tap, which sets off the bonus.
        Play(position, position);
    }
}
