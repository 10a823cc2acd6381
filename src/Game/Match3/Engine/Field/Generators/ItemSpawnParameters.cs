using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A content to produce, by the name of its template, and what it is set up with.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class ItemSpawnParameters
{
    [JsonProperty] public string? ChipName;
    [JsonProperty] public List<LevelParameter>? SpawnParameters = [];

    public LevelParameter? this[string name] => FindParameter(name);

    public bool HasParameter(string name) => FindParameter(name) is not null;

    /// <summary>Finds a parameter whatever the case of its name.</summary>
    public LevelParameter? FindParameter(string name) =>
        SpawnParameters?.Find(parameter => parameter.name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Finds a parameter by its exact name.</summary>
    public bool TryGetParameter(string name, [NotNullWhen(true)] out LevelParameter? parameter)
    {
        parameter = SpawnParameters?.Find(name);
        return parameter is not null;
    }

    public virtual ItemSpawnParameters Clone()
    {
        var copy = (ItemSpawnParameters)MemberwiseClone();
        copy.SpawnParameters = SpawnParameters?.CloneAll() ?? [];
        return copy;
    }

    public override string ToString() => string.Concat((SpawnParameters ?? []).Select(parameter => $"{parameter}\n"));
}
