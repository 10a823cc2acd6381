/*
 * Keeps the colour side of a level: how heavy each colour of the default chip weighs, and the
 * groups of colours behind placeholder colours. Weights live in the main pattern of the first
 * generator list, where they are read and written directly, while random picks go through a
 * collected list of them. Placeholder groups are found by their id, which is also the number of
 * the colour that slots and generator items carry, so ids must be unique.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The colours of chips: their weights and the placeholders that a session replaces.</summary>
public sealed partial class LevelDesign
{
    /// <summary>
    /// The pattern from which the list below was collected. It is null at first, so the first
    /// request collects.
    /// </summary>
    private GeneratorPatternData? _cachedMainGeneratorPattern;
    private List<ColorPresetData> _cachedPrimaryColorsWeights = [];

    /// <summary>
    /// Hands out the stored list itself, so a change made to it changes the level.
    /// </summary>
    public List<ColorGroup> RandomColorChipPatterns => _randomColorChipPatterns;

    /// <summary>Every colour that anything in the level names, placeholders included.</summary>
    public IEnumerable<ItemColor> GetAllColors()
    {
        // Listed once because two queries below walk it. The result may repeat colours and
        // includes Unknown for parameters that set no colour.
        var patterns = _generatorPatterns.SelectMany(list => list.Patterns).ToArray();
        return slots.SelectMany(slot => slot.content).SelectMany(content => content.parameters)
            .Concat(patterns.SelectMany(pattern => pattern.PatternItemsParameters).SelectMany(item => item.SpawnParameters ?? []))
            .Concat(patterns.SelectMany(pattern => pattern.QueueItemsParameters).SelectMany(item => item.SpawnParameters ?? []))
            .Select(parameter => parameter.ItemColor);
    }

    /// <summary>
    /// Even this read can change the level, since a level without generator patterns is given the
    /// default list first.
    /// </summary>
    public int GetColorWeight(ItemColor color, GeneratorPatternContent defaultPattern, string defaultChipName) =>
        GetMainPattern(defaultPattern).GetWeightForColor(color, defaultChipName);

    public void SetColorWeight(ItemColor color, int weight, GeneratorPatternContent defaultPattern, string defaultChipName) =>
        GetMainPattern(defaultPattern).SetWeightForColor(color, weight, defaultChipName);

    /// <summary>The weights of the default chip's colours. They are collected once for a main pattern: every new chip asks.</summary>
    public IReadOnlyList<ColorPresetData> GetPrimaryColorsWeights(string defaultChipName)
    {
        // Unlike the weight accessors above, this adds no default list, so the level must already
        // have a generator pattern.
        var pattern = _generatorPatterns[0].MainPattern;
        if (pattern == _cachedMainGeneratorPattern)
            return _cachedPrimaryColorsWeights;
        _cachedMainGeneratorPattern = pattern;
        // A fresh list rather than a cleared one, so a list handed out for an earlier pattern
        // keeps its entries.
        _cachedPrimaryColorsWeights = [];
        foreach (var item in pattern.FindAllItemSpawnParameters(defaultChipName))
            if (item.FindParameter(LevelItemAttributes.COLOR) is { } color)
                _cachedPrimaryColorsWeights.Add(new ColorPresetData(color.ItemColor, item.Weight));
        return _cachedPrimaryColorsWeights;
    }

    /// <summary>The colour at a share of all weights, <paramref name="randomValue"/>, from 0 up to but without 1.</summary>
    public ItemColor GetSelectedColorByWeight(float randomValue, string defaultChipName)
    {
        var colors = GetPrimaryColorsWeights(defaultChipName);
        if (colors.Count == 0)
            return ItemColor.Unknown;
        var sum = 0;
        for (var i = 0; i < colors.Count; i++)
            sum += colors[i].defaultWeight;
        // With all weights at zero no share can be measured, so each entry gets the same chance.
        if (sum < 1)
            return colors[Randomness.Game.Next(colors.Count)].color;

        // Walks the running total until it passes the share. With weights 2, 0 and 3 the sum is 5:
        // a value of 0.2 gives 1, which is below 2, so the first colour is taken; 0.5 gives 2.5,
        // which passes over 2 and 2 and stops at 5, the third. A weight of zero never moves the
        // total, so that colour is not picked.
        var reached = 0;
        for (var i = 0; i < colors.Count; i++)
        {
            reached += colors[i].defaultWeight;
            // Multiplied as double, since a large sum would lose digits as a float.
            if ((double)sum * randomValue < reached)
                return colors[i].color;
        }
        // Reached when the value is 1 or more, as no running total then exceeds the product.
        return ItemColor.Unknown;
    }

    public ItemColor GetSelectedColorByWeightRandom(string defaultChipName)
    {
        // Drawn as a whole number, because a share of exactly 1 belongs to no colour.
        const int steps = 1 << 24;
        // A float holds whole numbers up to 2^24 exactly, so the largest draw, 16777215 /
        // 16777216, stays below 1.
        return GetSelectedColorByWeight(Randomness.Game.Next(steps) / (float)steps, defaultChipName);
    }

    public void AddNewRandomChipPattern(int id, List<ItemColor> colors) =>
        AddNewRandomChipPattern(new ColorGroup { GroupId = id, SelectedColors = colors });

    /// <summary>
    /// The first group with an id wins; a second one is only logged and dropped.
    /// </summary>
    public void AddNewRandomChipPattern(ColorGroup group)
    {
        if (GetRandomChipPattern(group.GroupId) is null)
            _randomColorChipPatterns.Add(group);
        else
            Log.Warning($"#LevelDesign#[{group.GroupId}] has already been");
    }

    public void UpdateRandomChipPattern(int id, List<ItemColor> colors) =>
        UpdateRandomChipPattern(new ColorGroup { GroupId = id, SelectedColors = colors });

    public void UpdateRandomChipPattern(ColorGroup group)
    {
        // The stored group object stays in place and takes over the new list without copying it.
        if (GetRandomChipPattern(group.GroupId) is { } existing)
            existing.SelectedColors = group.SelectedColors;
        else
            _randomColorChipPatterns.Add(group);
    }

    public ColorGroup? GetRandomChipPattern(int id) => _randomColorChipPatterns.Find(group => group.GroupId == id);

    public void RemoveRandomChipPattern(int id)
    {
        if (GetRandomChipPattern(id) is { } group)
            RemoveRandomChipPattern(group);
    }

    /// <summary>
    /// Chips on the field go together with their group, so no slot keeps a colour that has no
    /// group. Generator patterns are left as they are.
    /// </summary>
    public void RemoveRandomChipPattern(ColorGroup group)
    {
        ClearSlotsFromRandomColorPattern((ItemColor)group.GroupId);
        _randomColorChipPatterns.Remove(group);
    }

    /// <summary>Takes the chips of a placeholder colour off the field.</summary>
    public void ClearSlotsFromRandomColorPattern(ItemColor placeholder)
    {
        // A slot without a chip, or whose chip has no colour parameter, compares as null and is
        // passed over.
        foreach (var slot in slots)
            if (slot.Chip?.parameters.Find(LevelItemAttributes.COLOR)?.ItemColor == placeholder)
                slot.Chip = null;
    }

    /// <summary>The placeholder colours that neither a slot nor a generator's queue uses.</summary>
    public List<int> GetUselessColorChipPatterns(string contentName) =>
        _randomColorChipPatterns.ConvertAll(group => group.GroupId).FindAll(id =>
            !IsGeneratorsContainsPatternChip(contentName, (ItemColor)id)
            && !slots.Exists(slot => slot.GetSlotContent(contentName)?.parameters.Find(LevelItemAttributes.COLOR)?.ItemColor == (ItemColor)id));

    /// <summary>
    /// Adds the default list only when there is none; otherwise the argument is ignored.
    /// </summary>
    private GeneratorPatternData GetMainPattern(GeneratorPatternContent defaultPattern)
    {
        if (_generatorPatterns.Count == 0)
            _generatorPatterns.Add(GeneratorPatternsList.GetDefault(defaultPattern));
        return _generatorPatterns[0].MainPattern;
    }
}
