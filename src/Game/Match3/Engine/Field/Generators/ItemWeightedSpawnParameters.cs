using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A content that generators draw at random, and how often it comes beside the others.</summary>
public sealed class ItemWeightedSpawnParameters : ItemSpawnParameters
{
    public const int MIN_WEIGHT = 0;
    public const int MAX_WEIGHT = 100;

    [JsonProperty(Order = 1)] public int Weight;

    public override ItemWeightedSpawnParameters Clone() => (ItemWeightedSpawnParameters)base.Clone();

    public override string ToString() => $"' {ChipName}':Weight={Weight}; P={SpawnParameters?.Count ?? 0}";
}
