/*
 * Checks the data that tells a generator what to produce: a queue of entries, weighted items and
 * the defaults taken from a template. Most tests use the patterns of the level "orchard", where
 * the main pattern has weights and pattern 1 has the queue. The test class is created anew for
 * each case, so the patterns are read again and a case may change them.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3Engine;

public class GeneratorPatternTests
{
    private readonly GeneratorPatternsList _patterns = LevelFileTests.Read("orchard").GeneratorPatterns[0];

    private GeneratorPatternData Queue => _patterns.GetPatternDataById(1)!;

    /// <summary>
    /// The queue has two entries, of three chips and of one. Position 2 is the third chip of entry
    /// 0 and position 3 is entry 1. Position 4 is past the end: a looped queue starts over, 4 - 4 =
    /// 0, and an unlooped one fails and reports the index 2, one past the last entry.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0, 0)]
    [InlineData(2, false, 0, 2)]
    [InlineData(3, false, 1, 0)]
    [InlineData(4, false, null, 0)]
    [InlineData(4, true, 0, 0)]
    public void APositionOfTheQueueLeadsToItsEntry(int position, bool isLooped, int? entry, int inside)
    {
        Queue.IsQueueLooped = isLooped;
        Assert.Equal(entry is not null, Queue.TryGetQueueItemIndexAndInternalIndexByGeneratorQueueIndex(position, out var found, out var internalIndex));
        Assert.Equal((entry ?? 2, inside), (found, internalIndex));
        Queue.TryGetQueueItemByGeneratorQueueIndex(position, out var item);
        Assert.Same(entry is null ? null : Queue.QueueItemsParameters[entry.Value], item);
    }

    [Fact]
    public void TheQueueIsCountedWithoutBoundBlockers()
    {
        Assert.Equal(4, Queue.GetQueueItemsCount());
        Assert.Equal(4, Queue.CalculateContent("ColorChip"));
        // Chain is only the blocker on the second entry, so it isn't counted as produced content.
        Assert.Equal(0, Queue.CalculateContent("Chain"));
        Assert.Null(Queue.QueueItemsParameters[0].Blocker);
        Assert.Equal("Chain", Queue.QueueItemsParameters[1].Blocker!.ChipName);
    }

    [Fact]
    public void AColourWithoutAWeightGetsAnItemOfItsOwn()
    {
        var pattern = _patterns.MainPattern.Clone();
        pattern.SetWeightForColor(ItemColor.Red, 10, "ColorChip");
        pattern.SetWeightForColor(ItemColor.Pink, 5, "ColorChip");
        // Red had 60 and is overwritten, the other item keeps its 40, and pink is appended because
        // no item had that colour. The last check shows that the clone has items of its own.
        Assert.Equal([10, 40, 5], pattern.PatternItemsParameters.Select(item => item.Weight));
        Assert.Equal(5, pattern.GetWeightForColor(ItemColor.Pink, "ColorChip"));
        Assert.Equal(0, pattern.GetWeightForColor(ItemColor.Pink, "Crate"));
        Assert.Equal(60, _patterns.MainPattern.GetWeightForColor(ItemColor.Red, "ColorChip"));
    }

    [Fact]
    public void PatternsAreComparedByWhatTheyProduceNotInWhichOrder()
    {
        var main = _patterns.MainPattern;
        var other = main.Clone();
        other.PatternItemsParameters.Reverse();
        other.PatternItemsParameters[0].Weight = 1;
        // Neither the reversed order nor the changed weight matters, only the items and their
        // parameters, such as the colour.
        Assert.True(GeneratorPatternData.IsPatternSpawnParametersEquals(main, other));
        other.PatternItemsParameters[0]["Color"]!.ItemColor = ItemColor.Pink;
        Assert.False(GeneratorPatternData.IsPatternSpawnParametersEquals(main, other));
        // The queue pattern isn't equal even to itself, so a false result doesn't prove that two
        // patterns differ.
        Assert.False(GeneratorPatternData.IsPatternSpawnParametersEquals(Queue, Queue));
    }

    [Fact]
    public void TheDefaultPatternComesFromItsTemplate()
    {
        var chip = new SceneObject("Chip");
        var content = new SceneObject("Everyday").AddComponent<GeneratorPatternContent>();
        // The second item is a default value without a chip; it is kept, with an empty name, and
        // not dropped.
        content.Pattern = [new PatternItem(chip, 7, [new LevelParameter("color") { ItemColor = ItemColor.Blue }]), default];
        content.QueueOverride = new SceneObject("Queue").AddComponent<GeneratorQueueSettingsContent>();
        content.QueueOverride.QueueItems = [new QueueItem(chip, null)];
        content.QueueOverride.IsLooped = true;

        var pattern = GeneratorPatternsList.GetDefault(content).MainPattern;
        Assert.Equal("Everyday", pattern.PatternName);
        Assert.Equal(7, pattern.GetWeightForColor(ItemColor.Blue, "Chip"));
        Assert.Equal("", pattern.PatternItemsParameters[1].ChipName);
        Assert.True(pattern.IsQueueExist && pattern.IsQueueLooped);
        Assert.Equal(1, pattern.CalculateContent("Chip"));

        pattern.SetWeightForColor(ItemColor.Blue, 9, "Chip");
        pattern.PatternItemsParameters[0]["color"]!.ItemColor = ItemColor.Red;
        // The default is built anew on each call, so changes to an earlier result don't leak into
        // the template.
        Assert.Equal(7, GeneratorPatternsList.GetDefault(content).MainPattern.GetWeightForColor(ItemColor.Blue, "Chip"));
    }
}
