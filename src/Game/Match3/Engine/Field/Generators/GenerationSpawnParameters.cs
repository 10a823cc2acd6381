using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An entry of a generator's queue: a content that comes some times in a row, with a blocker bound to it or without.</summary>
public sealed class GenerationSpawnParameters : ItemSpawnParameters
{
    public const int DEFAULT_COUNT = 1;

    [JsonProperty(Order = 1)] public int Count = DEFAULT_COUNT;
    [JsonProperty(Order = 2)] private ItemSpawnParameters? ChipBoundBlocker;

    public GenerationSpawnParameters() => SpawnParameters = null;

    /// <summary>Shares the parameter list of <paramref name="item"/>.</summary>
    public GenerationSpawnParameters(ItemSpawnParameters item)
    {
        ChipName = item.ChipName;
        SpawnParameters = item.SpawnParameters;
    }

    /// <summary>Shares the parameters of <paramref name="item"/>, but not their list.</summary>
    public GenerationSpawnParameters(ItemSpawnParameters item, int count)
    {
        ChipName = item.ChipName;
        SpawnParameters = [.. item.SpawnParameters ?? []];
        Count = count;
    }

    /// <summary>Level files write a blocker without a name where there is none.</summary>
    public ItemSpawnParameters? Blocker
    {
        get
        {
            if (string.IsNullOrEmpty(ChipBoundBlocker?.ChipName))
                ChipBoundBlocker = null;
            return ChipBoundBlocker;
        }
        set => ChipBoundBlocker = value;
    }

    public override GenerationSpawnParameters Clone() => (GenerationSpawnParameters)base.Clone();
}
