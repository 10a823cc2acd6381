using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>What generators produce: a queue in its order, and contents drawn by weight when there is no queue or it has ended.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GeneratorPatternData
{
    [JsonProperty] public string? PatternName;

    /// <summary>The number by which a generator names the pattern whose queue it produces.</summary>
    [JsonProperty] public int PatternId;

    [JsonProperty] public List<ItemWeightedSpawnParameters> PatternItemsParameters = [];
    [JsonProperty] public List<GenerationSpawnParameters> QueueItemsParameters = [];
    [JsonProperty] public bool IsPreventGenerateSameItemTwice;
    [JsonProperty] public bool IsQueueLooped;

    /// <summary>Without it the pattern has no queue, whatever the list holds.</summary>
    [JsonProperty] public bool IsQueueExist;

    public static string CreateStandardName(int id) => $"Pattern {id}";

    /// <summary>Whether two patterns produce the same things by weight, whatever the weights.</summary>
    public static bool IsPatternSpawnParametersEquals(GeneratorPatternData? a, GeneratorPatternData? b)
    {
        if (a is null || b is null)
            return false;
        var items = a.PatternItemsParameters;
        var others = b.PatternItemsParameters;
        return items.Count > 0
            && items.Count == others.Count
            && items.TrueForAll(item => others.Exists(other =>
                item.ChipName == other.ChipName && IsEqualSpawnParameters(item.SpawnParameters, other.SpawnParameters)));
    }

    public static bool IsEqualSpawnParameters(List<LevelParameter>? a, List<LevelParameter>? b) =>
        a is not null && b is not null && a.Count == b.Count && a.TrueForAll(b.Contains);

    public int GetWeightForColor(ItemColor color, string chipName) => FindColor(color, chipName)?.Weight ?? 0;

    public void SetWeightForColor(ItemColor color, int weight, string chipName)
    {
        var item = FindColor(color, chipName);
        if (item is null)
        {
            item = new ItemWeightedSpawnParameters
            {
                ChipName = chipName,
                SpawnParameters = [new LevelParameter(LevelItemAttributes.COLOR) { ItemColor = color }],
            };
            PatternItemsParameters.Add(item);
        }
        item.Weight = weight;
    }

    public ItemWeightedSpawnParameters? FindItemSpawnParameter(string chipName) =>
        PatternItemsParameters.Find(item => item.ChipName == chipName);

    public List<ItemWeightedSpawnParameters> FindAllItemSpawnParameters(string chipName) =>
        PatternItemsParameters.FindAll(item => item.ChipName == chipName);

    /// <summary>How many contents one run of the queue produces.</summary>
    public int GetQueueItemsCount() => QueueItemsParameters.Sum(item => item.Count);

    /// <summary>Finds the entry that produces the content at a position of the queue, and how many of it come before.</summary>
    public bool TryGetQueueItemIndexAndInternalIndexByGeneratorQueueIndex(int queueIndex, out int itemIndex, out int internalIndex)
    {
        itemIndex = 0;
        internalIndex = queueIndex;
        while (itemIndex < QueueItemsParameters.Count && internalIndex >= QueueItemsParameters[itemIndex].Count)
            internalIndex -= QueueItemsParameters[itemIndex++].Count;
        if (IsQueueLooped && QueueItemsParameters.Count > 0)
            itemIndex %= QueueItemsParameters.Count;
        return itemIndex < QueueItemsParameters.Count;
    }

    public bool TryGetQueueItemByGeneratorQueueIndex(int queueIndex, [NotNullWhen(true)] out GenerationSpawnParameters? item)
    {
        item = TryGetQueueItemIndexAndInternalIndexByGeneratorQueueIndex(queueIndex, out var index, out _)
            ? QueueItemsParameters[index]
            : null;
        return item is not null;
    }

    /// <summary>How many contents of that name one run of the queue brings, blockers bound to chips left out.</summary>
    public int CalculateContent(string contentName) =>
        QueueItemsParameters.Where(item => item.ChipName == contentName).Sum(item => item.Count);

    public GeneratorPatternData Clone()
    {
        var copy = (GeneratorPatternData)MemberwiseClone();
        copy.PatternItemsParameters = PatternItemsParameters.ConvertAll(item => item.Clone());
        copy.QueueItemsParameters = QueueItemsParameters.ConvertAll(item => item.Clone());
        return copy;
    }

    public override string ToString() => $"[{PatternName}] : [{PatternItemsParameters.Count}]";

    private ItemWeightedSpawnParameters? FindColor(ItemColor color, string chipName) => PatternItemsParameters.Find(item =>
        item.ChipName == chipName && item.FindParameter(LevelItemAttributes.COLOR)?.ItemColor == color);
}
