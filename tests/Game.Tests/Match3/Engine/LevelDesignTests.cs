/*
 * Exercises LevelDesign: choosing chip colours by weight, cloning and comparing levels, removing
 * patterns, splitting the field into zones and shrinking it. Tests either read a level file
 * through LevelFileTests.Read or build a bare design from slot positions. They change the design
 * freely, because xUnit creates a new instance of the class, and with it a newly read level, for
 * each test case.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Type = Orvat.DeveVudodad.Match3.Impl.Core.SlotContentData.Type;

namespace Game.Tests.Match3Engine;

public class LevelDesignTests
{
    private const string Generator = "Generator";

    private readonly LevelDesign _orchard = LevelFileTests.Read("orchard");

    /// <summary>
    /// The random number is scaled to the sum of the weights. With 10 and 30, 0.5 stands for 20 of
    /// 40, which is past red's 10 and falls to blue. A value of 1 lies beyond the last share and
    /// gives Unknown, and a weight of 0 is not chosen even at 0.
    /// </summary>
    [Theory]
    [InlineData(60, 40, 0, ItemColor.Red)]
    [InlineData(10, 30, 0.5f, ItemColor.Blue)]
    [InlineData(10, 30, 1, ItemColor.Unknown)]
    [InlineData(0, 30, 0, ItemColor.Blue)]
    public void AColourIsChosenByItsWeight(int red, int blue, float random, ItemColor chosen)
    {
        var pattern = _orchard.GeneratorPatterns[0].MainPattern;
        pattern.SetWeightForColor(ItemColor.Red, red, "ColorChip");
        pattern.SetWeightForColor(ItemColor.Blue, blue, "ColorChip");
        Assert.Equal(chosen, _orchard.GetSelectedColorByWeight(random, "ColorChip"));
    }

    [Fact]
    public void WithoutWeightsEveryListedColourComes()
    {
        // With a sum of zero there are no shares to pick from, so each listed colour must be able
        // to come; 50 draws make it very unlikely that one is missed.
        foreach (var item in _orchard.GeneratorPatterns[0].MainPattern.PatternItemsParameters)
            item.Weight = 0;
        var colors = Enumerable.Range(0, 50).Select(_ => _orchard.GetSelectedColorByWeightRandom("ColorChip")).Distinct();
        Assert.Equal([ItemColor.Blue, ItemColor.Red], colors.Order());
    }

    [Fact]
    public void ALevelWithoutPatternsTakesTheDefaultOne()
    {
        var plain = LevelFileTests.Read("plain");
        var everyday = new SceneObject("Everyday").AddComponent<GeneratorPatternContent>();
        everyday.Pattern = [new PatternItem(new SceneObject("ColorChip"), 7, [new LevelParameter("color") { ItemColor = ItemColor.Blue }])];
        // The default pattern is handed over only here; the random pick below gets none and must
        // still return its blue, so the order of the two calls matters.
        Assert.Equal(7, plain.GetColorWeight(ItemColor.Blue, everyday, "ColorChip"));
        Assert.Equal(ItemColor.Blue, plain.GetSelectedColorByWeightRandom("ColorChip"));
        // Without separating contents the 16 slots form a single zone, and zones are numbered from
        // 1.
        Assert.Equal(16, plain.GetSeparatedZones([])[1].Count);
    }

    [Fact]
    public void AChangedCopyLeavesTheLevelAsItWas()
    {
        // The written text is compared because Equals ignores hidden areas and generator patterns,
        // so it would miss a list shared with the copy.
        var before = LevelFile.Write(_orchard);
        var copy = _orchard.Clone();
        Assert.True(copy.Equals(_orchard));

        // Also takes the chip with this placeholder out of the first slot, as asserted below.
        copy.RemoveRandomChipPattern(1001);
        copy.hiddenAreas[0].Size = Int2.One;
        copy.UsedPreset.Preset.Clear();
        copy.BoomerangWeightModifiers.Clear();
        copy.GeneratorPatterns[0].Patterns.Clear();
        Assert.Null(copy.slots[0].Chip);
        Assert.Equal(before, LevelFile.Write(_orchard));
    }

    [Fact]
    public void LevelsAreComparedByWhatStandsOnTheField()
    {
        var other = _orchard.Clone();
        other.hiddenAreas.Clear();
        other.GeneratorPatterns.Clear();
        other.slots.Reverse();
        Assert.True(_orchard.Equals(other));
        // After the reversal the last slot is the one that stood first in the level.
        other.slots[^1].content[0]["layer"].Int = 3;
        Assert.False(_orchard.Equals(other));
    }

    [Fact]
    public void PlaceholdersInUseAreFoundInSlotsAndQueues() =>
        Assert.Equal([1003], _orchard.GetUselessColorChipPatterns("ColorChip"));

    /// <summary>
    /// Generators start with the indices 0, 1, 2 and none. Removing a pattern lowers the indices
    /// above it, one that pointed at pattern 1 falls to 0, and a missing index is written as 0.
    /// RemovePatternFromSlots instead drops the generator that used the pattern and leaves the
    /// missing index alone.
    /// </summary>
    [Fact]
    public void GeneratorsFollowTheRemovalOfAPattern()
    {
        Assert.Equal([0, 0, 1, 0], Remove(level => level.RemoveGeneratorPatternAtIndex(1, Generator)));
        Assert.Equal([0, 0, 1, 0], Remove(level => level.RemoveGeneratorPatternAtIndex(0, Generator)));
        Assert.Equal([0, 1, null], Remove(level => level.RemovePatternFromSlots(1, Generator)));

        static IEnumerable<int?> Remove(Action<LevelDesign> remove)
        {
            var level = new LevelDesign { GeneratorPatterns = [new(), new(), new()] };
            foreach (var index in new int?[] { 0, 1, 2, null })
            {
                var generator = new SlotContentData(Generator, Type.Modifier);
                // Even reading this indexer would add the parameter, so it is not touched for the
                // generator without an index.
                if (index is not null)
                    generator["index"].Int = index.Value;
                level.slots.Add(new SlotSettings(index ?? 3, 0) { content = [generator] });
            }
            remove(level);
            return level.slots.SelectMany(slot => slot.content).Select(item => item.TryGetId(out var id) ? id : (int?)null);
        }
    }

    [Fact]
    public void QueuesOfAllGeneratorsAreCounted() =>
        Assert.Equal(4, _orchard.CalculateContentInGenerators("ColorChip", Generator));

    [Fact]
    public void ZonesHangTogetherOverCornersAndEndAtSeparatingContents()
    {
        // The slots are given in reverse, yet zone 1 starts at (0,0), so numbering does not depend
        // on their order in the list.
        var level = Level(new(3, 3), new(1, 1), new(0, 0));
        var zones = level.GetSeparatedZones(["Rock"]);
        Assert.Equal([1, 2], zones.Keys);
        Assert.Equal([new(0, 0), new(1, 1)], zones[1].Select(slot => slot.position));

        level = Level(new(0, 0), new(1, 0), new(2, 0));
        Assert.Single(level.GetSeparatedZones(["Rock"]));
        level.slots[1].content.Add(new SlotContentData("Rock", Type.Block));
        // The slot with the rock belongs to neither zone.
        Assert.Equal([1, 1], level.GetSeparatedZones(["Rock"]).Values.Select(zone => zone.Count));
    }

    [Fact]
    public void TheFieldShrinksToItsSlots()
    {
        // The slots span 3 columns and 5 rows. Moving them by (-2, -3) puts the first at (0,0),
        // and the hidden area must move along from (2,4) to (0,1).
        var level = Level(new(2, 3), new(4, 7));
        level.hiddenAreas.Add(new HiddenAreaLevelData { Position = new Int2(2, 4), Size = new Int2(2, 2) });
        level.DetermineFieldSize();
        level.MinimizeSlotsPositions();
        Assert.Equal(new Int2(3, 5), level.fieldSize);
        Assert.Equal([new(0, 0), new(2, 4)], level.slots.Select(slot => slot.position));
        Assert.Equal([new(0, 1), new(0, 2), new(1, 1), new(1, 2)], level.hiddenAreas[0].GetPositions());
        // The far edge is exclusive: an area of width 2 at x 0 ends before x 2.
        Assert.True(level.hiddenAreas[0].ContainsPoint(new Int2(1, 2)) && !level.hiddenAreas[0].ContainsPoint(new Int2(2, 2)));
    }

    private static LevelDesign Level(params Int2[] positions) =>
        new() { slots = [.. positions.Select(position => new SlotSettings(position))] };
}
