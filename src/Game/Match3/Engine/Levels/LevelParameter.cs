using System.Globalization;
using Newtonsoft.Json;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>
/// A named setting of a content, a goal or an extension. It has one value, in the field that suits its kind;
/// whole numbers and yes or no are kept in <see cref="Float"/>.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LevelParameter : IEquatable<LevelParameter>
{
    [JsonProperty] public string name = "";
    [JsonProperty] public float Float;
    [JsonProperty] public ItemColor ItemColor = ItemColor.Unknown;
    [JsonProperty] public Int2 Coordinate;
    [JsonProperty] public string Text = "";

    public LevelParameter()
    {
    }

    public LevelParameter(string name) => this.name = name;

    /// <summary>Copies set each property, so what says the same already stays: <see cref="Bool"/> would make a 2 a 0.</summary>
    public int Int
    {
        get => (int)MathF.Round(Float);
        set => Float = Int == value ? Float : value;
    }

    public bool Bool
    {
        get => Float.IsNearly(1);
        set => Float = Bool == value ? Float : value ? 1 : 0;
    }

    /// <summary>The names a level tool offers, each as the label and the value of a choice.</summary>
    public static IEnumerable<(string Label, string Value)> GetAvailableLevelItemAttributes() =>
        LevelItemAttributes.IdToAttributeMap.Values.Select(name => (name, name));

    public LevelParameter Clone() => (LevelParameter)MemberwiseClone();

    /// <summary>Compares the value that is set: the text, else the number, else the colour, else the coordinate.</summary>
    public bool Equals(LevelParameter? other)
    {
        if (other is null || name != other.name || Text != other.Text)
            return false;
        if (Text != "")
            return true;
        if (Float != 0 || other.Float != 0)
            return Float == other.Float;
        return ItemColor == other.ItemColor && (ItemColor != 0 || Coordinate == other.Coordinate);
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"{name}::[Num={Float:N1}; coord={Coordinate}; color={ItemColor}; :: T{Text}]");
}
