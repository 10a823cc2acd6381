using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class LouversTests : LevelTest
{
    [Theory]
    [InlineData(Side.Bottom, "1,1 2,1 3,1 | 1,2 2,2 3,2")]
    [InlineData(Side.Right, "3,1 3,2 | 2,1 2,2 | 1,1 1,2")]
    [InlineData(Side.Left, "1,1 1,2 | 2,1 2,2 | 3,1 3,2")]
    public void EachHitOpensTheLineFarthestFromTheRail(Side side, string lines)
    {
        Load(side, new Area(new Int2(1, 1), new Int2(3, 2)));
        var louvers = Assert.Single(ILiveContent.GetAll<UskoLouvers>());
        Assert.Equal(lines, string.Join(" | ", lines.Split(" | ").Select(_ => OpenLine(louvers))));
        WaitForMove();
        Host.Step(30);
        Assert.Empty(ILiveContent.GetAll<UskoLouvers>());
        AssertNothingIsHeld();
    }

    /// <summary>They count at once, though the lines are drawn in one after the other.</summary>
    [Fact]
    public void HitsOfOneMomentOpenALineEach()
    {
        Load(Side.Bottom, new Area(new Int2(1, 0), new Int2(2, 3)));
        var louvers = Assert.Single(ILiveContent.GetAll<UskoLouvers>());
        Hit(louvers);
        Hit(louvers);
        Assert.Equal(1, louvers.Layer);
        Assert.False(Slots[1, 0]!.IsSwapAllowed);
        WaitForMove();
        Assert.All((Int2[])[new(1, 0), new(2, 1)], position => Assert.True(Slots[position]!.IsSwapAllowed && Slots[position]!.Chip is not null));
        Assert.All((Int2[])[new(1, 2), new(2, 2)], position => Assert.False(Slots[position]!.IsSwapAllowed));
        Assert.Equal(7, Session.GetGoals.Single().RealCount);
    }

    [Fact]
    public void TheLastLineFliesToItsCounterFromWhereItLies()
    {
        Load(Side.Bottom, new Area(new Int2(1, 0), new Int2(3, 4)));
        var louvers = Assert.Single(ILiveContent.GetAll<UskoLouvers>());
        for (var line = 0; line < 3; line++)
        {
            Hit(louvers);
            WaitForMove();
        }
        Hit(louvers);
        Host.StepUntil(() => ILiveContent.Contains<CollectionEffect>(static flight => flight.SceneObject.Name == "LouversFlight"), atMostSeconds: 2);
        var flight = ILiveContent.GetAll<CollectionEffect>(static flight => flight.SceneObject.Name == "LouversFlight")[0];
        Assert.InRange(Vector3.Distance(flight.Transform.Position, Slots[2, 3]!.Transform.Position), 0, louvers.SlotSize / 2);
    }

    /// <summary>One hit counts once, and is reserved only where the louvers will still be.</summary>
    [Fact]
    public void AHitOnItsWayTakesTheLastLine()
    {
        Load(Side.Bottom, new Area(new Int2(1, 0), new Int2(2, 1)));
        var slot = Slots[1, 0]!;
        var hit = new HitInfo(Rule.MatchDate, HitReason.BombExplosion);
        Assert.True(slot.TryReserveDelayHit(hit));
        Assert.False(Slots[2, 0]!.TryReserveDelayHit(hit));
        Assert.False(slot.TryReserveDelayHit(new HitInfo(Rule.MatchDate + 1, HitReason.BombExplosion)));
        slot.RemoveDelayedHit(hit);
        Assert.True(slot.TryReserveDelayHit(new HitInfo(Rule.MatchDate + 1, HitReason.BombExplosion)));
    }

    /// <summary>Other numbers, and what sticks out, are louvers of their own.</summary>
    [Fact]
    public void OnlyWholeRectanglesOfOneNumberAreOne()
    {
        Load(Side.Bottom, new Area(new Int2(0, 0), new Int2(2, 2)), new Area(new Int2(2, 0), new Int2(1, 1)), new Area(new Int2(3, 0), new Int2(1, 1)));
        Assert.Equal(["1 x 1", "2 x 1", "3 x 1"], ILiveContent.GetAll<UskoLouvers>().Select(louvers => $"{louvers.SizeX} x {louvers.SizeY}").Order());
    }

    [Theory]
    [InlineData("shutters_83_1")]
    [InlineData("stage_84_1")]
    public void ALevelThatEndsLeavesNothingOfThem(string level)
    {
        Start(level);
        PlayToEnd();
        AssertNothingIsLeft();
    }

    /// <summary>The first two areas have one number, and the others one each.</summary>
    private void Load(Side side, params Area[] areas)
    {
        var design = new LevelDesign { fieldSize = new Int2(5, 5) };
        foreach (var position in new Area(Int2.Zero, design.fieldSize).GetPoints())
        {
            var slot = new SlotSettings(position) { content = position.y < 4 ? [] : [new SlotContentData("Generator", SlotContentData.Type.Modifier, [new LevelParameter(LevelItemAttributes.INDEX)])] };
            var number = Array.FindIndex(areas, area => area.IsItInclude(position));
            if (number >= 0)
            {
                slot.content.Add(new SlotContentData("ColorChip", SlotContentData.Type.Chip, [new LevelParameter(LevelItemAttributes.COLOR) { ItemColor = (ItemColor)((position.x + 2 * position.y) % 4) }]));
                slot.content.Add(new SlotContentData("Louvers", SlotContentData.Type.Modifier, [new LevelParameter(LevelItemAttributes.INDEX) { Int = Math.Max(0, number - 1) }, new LevelParameter(LevelItemAttributes.SIDE) { Int = (int)side }]));
            }
            design.slots.Add(slot);
        }
        var goal = new LevelGoalInfo("LouversGoal");
        goal[LevelItemAttributes.COUNT].Int = 9;
        design.goals.Add(goal);
        Load(new TextAsset("louvers", System.Text.Encoding.UTF8.GetBytes(LevelFile.Write(design))));
        WaitForMove();
    }

    private string OpenLine(UskoLouvers louvers)
    {
        var covered = louvers.OccupiedSlots.ToList();
        Hit(louvers);
        return string.Join(" ", covered.Except(louvers.OccupiedSlots).Select(slot => $"{slot.X},{slot.Y}"));
    }

    private void Hit(UskoLouvers louvers)
    {
        Rule.IncreaseMatchDate();
        louvers.ParentSlot!.HitAndShowScoreEffect(HitReason.BombExplosion, null);
    }
}
