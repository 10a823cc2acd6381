using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>One content of a slot: the template it is built from, by name, and its settings.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SlotContentData : IEquatable<SlotContentData>
{
    public enum Type
    {
        Chip = 0,
        Block = 1,
        Modifier = 2,
        Unknown = 3,
    }

    [JsonProperty] public string name = "";
    [JsonProperty] public Type type = Type.Unknown;
    [JsonProperty] public List<LevelParameter> parameters = [];

    public SlotContentData()
    {
    }

    public SlotContentData(string name, Type type) : this(name, type, [])
    {
    }

    public SlotContentData(string name, Type type, List<LevelParameter> parameters)
    {
        this.name = name;
        this.type = type;
        this.parameters = parameters;
    }

    /// <summary>The parameter of that name. Asking for a missing one adds it.</summary>
    public LevelParameter this[string name] => parameters.GetOrAdd(name);

    public bool HasParameter(string name) => parameters.Find(name) is not null;

    public bool TryGetParameter(string name, [NotNullWhen(true)] out LevelParameter? parameter)
    {
        parameter = parameters.Find(name);
        return parameter is not null;
    }

    /// <summary>The group or pattern number of the content.</summary>
    public bool TryGetId(out int id)
    {
        var index = parameters.Find(LevelItemAttributes.INDEX);
        id = index?.Int ?? 0;
        return index is not null;
    }

    public SlotContentData Clone() => new(name, type, parameters.CloneAll());

    public bool Equals(SlotContentData? other) =>
        other is not null && name == other.name && type == other.type && IsEqualParameters(other.parameters);

    /// <summary>Whether both have the same parameters, in any order.</summary>
    public bool IsEqualParameters(List<LevelParameter> others)
    {
        if (parameters.Count != others.Count)
            return false;
        for (var i = 0; i < parameters.Count; i++)
        {
            var counterpart = others[i].name == parameters[i].name ? others[i] : others.Find(parameters[i].name);
            if (!parameters[i].Equals(counterpart))
                return false;
        }
        return true;
    }

    public bool IsEqualsWithExistedParameters(SlotContentData? other) =>
        other is not null && name == other.name && type == other.type && IsEqualExistedParameters(other.parameters);

    /// <summary>Whether the parameters that both have are equal.</summary>
    public bool IsEqualExistedParameters(List<LevelParameter> others) =>
        others.TrueForAll(other => parameters.Find(other.name)?.Equals(other) ?? true);

    public string ParametersToString() => string.Concat(parameters.Select(parameter => $"{parameter}\n"));

    public override string ToString() => $"{name}: {ParametersToString()}";
}
