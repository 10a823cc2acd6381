using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A part of the field that stays covered until enough chips of a colour are collected.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class HiddenAreaLevelData : IComparable<HiddenAreaLevelData>
{
    /// <summary>The template of the cover; the usual curtain when there is none of that name.</summary>
    [JsonProperty("_name")] public string? Name { get; set; }

    [JsonProperty("_index")] public int Index { get; set; }

    /// <summary>The lower left covered slot.</summary>
    [JsonProperty("_position")] public Int2 Position { get; set; }

    [JsonProperty("_size")] public Int2 Size { get; set; }

    [JsonProperty("_targetColor")] public ItemColor TargetColor { get; set; }

    [JsonProperty("_targetCount")] public int TargetCount { get; set; }

    /// <summary>Its turn among the areas that collect chips.</summary>
    [JsonProperty("_order")] public int Order { get; set; }

    public HiddenAreaLevelData Clone() => (HiddenAreaLevelData)MemberwiseClone();

    public int CompareTo(HiddenAreaLevelData? other) => Index.CompareTo(other?.Index ?? int.MinValue);

    public bool ContainsPoint(Int2 coord) =>
        coord.IsItHit(Position.x, Position.y, Position.x + Size.x - 1, Position.y + Size.y - 1);

    /// <summary>The covered slots column by column, each from below.</summary>
    public IReadOnlyList<Int2> GetPositions() => new Area(Position, Size).GetPoints();
}
