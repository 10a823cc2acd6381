using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A placeholder colour of a level and the colours it may turn into.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ColorGroup : IEquatable<ColorGroup>
{
    [JsonProperty] public List<ItemColor> SelectedColors = [];

    /// <summary>The placeholder's own colour value, which chips and generators name.</summary>
    [JsonProperty] public int GroupId;

    public int Length => SelectedColors.Count;

    public ColorGroup Clone() => new() { GroupId = GroupId, SelectedColors = [.. SelectedColors] };

    public bool Equals(ColorGroup? other) =>
        other is not null && ReferenceEquals(SelectedColors, other.SelectedColors) && GroupId == other.GroupId;

    public override bool Equals(object? obj) => Equals(obj as ColorGroup);

    public override int GetHashCode() =>
        SelectedColors.Aggregate(GroupId * 1000, (hash, color) => unchecked(hash * 5 + (int)color * 3));
}
