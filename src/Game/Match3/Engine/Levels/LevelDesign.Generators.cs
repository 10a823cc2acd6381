namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>What the generators of a level produce. The first list of patterns is the one played.</summary>
public sealed partial class LevelDesign
{
    public List<GeneratorPatternsList> GeneratorPatterns
    {
        get => _generatorPatterns;
        set => _generatorPatterns = value;
    }

    public int GeneratorPatternsLength => _generatorPatterns.Count;

    public GeneratorPatternsList? GetGeneratorPatternAtIndex(int index) =>
        index >= 0 && index < _generatorPatterns.Count ? _generatorPatterns[index] : null;

    public GeneratorPatternData? GetGeneratorPatternAtId(int id) => GetGeneratorPatternAtIndex(0)?.GetPatternDataById(id);

    public SlotContentData[] GetAllGeneratorsInSlots(string generatorName)
    {
        var generators = new List<SlotContentData>();
        foreach (var slot in slots)
            if (slot.HasContent(generatorName, out var generator))
                generators.Add(generator);
        return [.. generators];
    }

    public GeneratorPatternData? GetGeneratorBySlotContentData(SlotContentData generator) =>
        generator.TryGetId(out var id) ? GetGeneratorPatternAtId(id) : null;

    /// <summary>How many contents of that name the queues of all generators bring in one run.</summary>
    public int CalculateContentInGenerators(string contentName, string generatorName) =>
        GetAllGeneratorsInSlots(generatorName)
            .Sum(generator => GetGeneratorBySlotContentData(generator)?.CalculateContent(contentName) ?? 0);

    public void AddGeneratorPattern(GeneratorPatternsList patterns) => _generatorPatterns.Add(patterns);

    /// <summary>Removes a list of patterns; generators that named a later one, or this one, take the one before.</summary>
    public void RemoveGeneratorPatternAtIndex(int index, string generatorName)
    {
        if (GetGeneratorPatternAtIndex(index) is null)
            return;
        foreach (var generator in GetAllGeneratorsInSlots(generatorName))
        {
            var named = generator[LevelItemAttributes.INDEX];
            if (named.Int >= index)
                named.Int = Math.Max(named.Int - 1, 0);
        }
        _generatorPatterns.RemoveAt(index);
    }

    /// <summary>Removes the generators that name a pattern; those that name a later one move up.</summary>
    public void RemovePatternFromSlots(int index, string generatorName)
    {
        foreach (var slot in slots)
        {
            slot.content.RemoveAll(item => item.name == generatorName && item.TryGetId(out var id) && id == index);
            foreach (var generator in slot.content)
                if (generator.name == generatorName && generator.TryGetId(out var id) && id > index)
                    generator[LevelItemAttributes.INDEX].Int = id - 1;
        }
    }

    /// <summary>Whether some queue brings that chip in a placeholder colour.</summary>
    public bool IsGeneratorsContainsPatternChip(string chipName, ItemColor placeholder) =>
        _generatorPatterns.Exists(list => list.Patterns.Exists(pattern => pattern.QueueItemsParameters.Exists(item =>
            item.ChipName == chipName
            && item.SpawnParameters?.Exists(parameter => parameter.ItemColor == placeholder) == true)));
}
