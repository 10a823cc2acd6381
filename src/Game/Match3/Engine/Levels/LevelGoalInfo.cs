using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A goal of a level: the template it is built from, by name, and its settings.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LevelGoalInfo : IEquatable<LevelGoalInfo>
{
    [JsonProperty] public string prefabName = "";
    [JsonProperty] public List<LevelParameter> parameters = [];

    public LevelGoalInfo()
    {
    }

    public LevelGoalInfo(string prefabName) => this.prefabName = prefabName;

    /// <summary>The parameter of that name. Asking for a missing one adds it.</summary>
    public LevelParameter this[string name] => parameters.GetOrAdd(name);

    public bool HasParameter(string name) => parameters.Find(name) is not null;

    public LevelGoalInfo Clone() => new(prefabName) { parameters = parameters.CloneAll() };

    public bool Equals(LevelGoalInfo? other) =>
        other is not null && prefabName == other.prefabName && parameters.SequenceEqual(other.parameters);
}
