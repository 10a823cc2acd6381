using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>What a level extension sets for one slot.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SlotExtension : IEquatable<SlotExtension>
{
    [JsonProperty] public Int2 coord;
    [JsonProperty] public List<LevelParameter> parameters = [];

    public SlotExtension()
    {
    }

    public SlotExtension(Int2 coord) => this.coord = coord;

    /// <summary>The parameter of that name. Asking for a missing one adds it.</summary>
    public LevelParameter this[string name] => parameters.GetOrAdd(name);

    public bool HasParameter(string name) => parameters.Find(name) is not null;

    public SlotExtension Clone() => new(coord) { parameters = parameters.CloneAll() };

    public bool Equals(SlotExtension? other) =>
        other is not null && coord == other.coord && parameters.SequenceEqual(other.parameters);
}
