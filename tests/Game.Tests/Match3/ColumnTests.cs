using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

/// <summary>Logs that beetles eat, and bamboos in pots of frogs.</summary>
public sealed class ColumnTests : LevelTest
{
    [Fact]
    public void EachHitFreesTheSlotAtTheTailAndTheLastOneAlsoThatOfTheHead()
    {
        Start("logs_63_1");
        var log = (UskoColumn)Slots[new Int2(0, 0)]!.Block!;
        Assert.Equal(3, log.Layer);
        while (log.Layer is > 0 and var layer)
        {
            var tail = Slots[new Int2(layer, 0)]!;
            Assert.Same(log, tail.Block);
            Hit(new Int2(0, 0));
            Assert.Equal(layer - 1, log.Layer);
            Assert.Null(tail.Block);
            Host.Step(120);
            WaitForMove();
            Assert.NotNull(tail.Chip);
        }
        Assert.NotNull(Slots[new Int2(0, 0)]!.Chip);
        AssertNothingIsHeld();
    }

    [Fact]
    public void HitsOfOneMomentAllCountAndEndTheLogOnce()
    {
        Start("logs_63_1");
        var log = (UskoColumn)Slots[new Int2(0, 0)]!.Block!;
        var destroyed = 0;
        Services.Resolve<BaseMatch3SceneSubmodule>().OnSlotContentDestroyedEffectStarted += (content, _) => destroyed += content == log ? 1 : 0;
        for (var layer = 2; layer >= 0; layer--)
        {
            Hit(new Int2(0, 0));
            Assert.Equal(layer, log.Layer);
        }
        Host.Step(200);
        WaitForMove();
        Assert.Null(Slots[new Int2(0, 0)]!.Block);
        Assert.Equal(1, destroyed);
        AssertNothingIsHeld();
    }

    /// <summary>A hit on its way to the tail would find another content there, once the one before it has landed.</summary>
    [Fact]
    public void HitsAreReservedOnlyWhereTheLogWillStillBe()
    {
        Start("logs_63_1");
        var log = (UskoColumn)Slots[new Int2(0, 0)]!.Block!;
        Assert.True(Slots[new Int2(3, 0)]!.TryReserveDelayHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion)));
        var next = new HitInfo(Rule.MatchDate + 1, HitReason.BombExplosion);
        Assert.False(log.CanReserveDelayHit(next, Slots[new Int2(3, 0)]!));
        Assert.True(log.CanReserveDelayHit(next, Slots[new Int2(2, 0)]!));
    }

    [Theory]
    [InlineData("RRRRR", 1, "4")]
    [InlineData("RRLL.", 2, "1, 1")]
    [InlineData("LLLRR", 2, "2, 1")]
    [InlineData("RRR.R", 1, "2")]
    public void NeighboursOfOneKindAreOneLogAndASinglePieceIsNone(string row, int counted, string layers)
    {
        var design = new LevelDesign { fieldSize = new Int2(5, 4) };
        foreach (var position in design.Area.GetPoints())
            design.slots.Add(new SlotSettings(position) { content = position.y < 3 ? [] : [new SlotContentData("Generator", SlotContentData.Type.Modifier, [new LevelParameter(LevelItemAttributes.INDEX)])] });
        foreach (var slot in design.slots.Where(slot => slot.position.y == 1 && row[slot.position.x] != '.'))
            slot.content.Add(new SlotContentData(row[slot.position.x] == 'R' ? "ColumnRight" : "ColumnLeft", SlotContentData.Type.Block));
        var goal = new LevelGoalInfo("ColumnsGoal");
        goal[LevelItemAttributes.COLLECT_ALL].Bool = true;
        design.goals.Add(goal);
        Load(new TextAsset("logs", System.Text.Encoding.UTF8.GetBytes(LevelFile.Write(design))));
        WaitForMove();
        Assert.Equal(counted, Session.GetGoals.Single().RealCount);
        Assert.Equal(layers, string.Join(", ", ILiveContent.GetAll<UskoColumn>().OrderBy(log => log.ParentSlot!.X).Select(log => log.Layer)));
    }

    /// <summary>As many as the goal counts, also with the last piece.</summary>
    [Fact]
    public void AFrogComesOutWithEachPieceOfABamboo()
    {
        Start("frogs_65_1");
        var frogs = 0;
        Services.Resolve<BaseMatch3SceneSubmodule>().OnChipScattered += (chip, _, _) => frogs += chip is UskoAnuran ? 1 : 0;
        Assert.Equal(5, Assert.Single(Session.GetGoals).RealCount);
        while (ILiveContent.GetAll<UskoJadeColumn>() is [var bamboo, ..])
        {
            Hit(bamboo.ParentSlot!.position);
            Host.Step(120);
            WaitForMove();
        }
        Assert.Equal(5, frogs);
    }

    [Theory]
    [InlineData("birches_64_1")]
    [InlineData("frogs_66_1")]
    public void ALevelThatEndsLeavesNothingOfItsLines(string level)
    {
        Start(level);
        PlayToEnd();
        AssertNothingIsLeft();
    }

    private void Hit(Int2 position)
    {
        Rule.IncreaseMatchDate();
        Slots[position]!.TryHit(new HitInfo(Rule.MatchDate, HitReason.BombExplosion));
    }
}
