namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A colour as a setting.</summary>
public struct ColorParameter : IItemParameter
{
    [Authored] private ItemColor _color = default;
    [Authored] private bool _isIgnored = false;
    [Authored] private bool _isPlacedOnlyInFirstObject = false;
    [Authored] private bool _setCustomName = false;
    [Authored] private string _parameterName = "";
    [Authored] private int _levelItemAttributeId = 0;

    public ColorParameter(string name, ItemColor color) =>
        (_parameterName, _color, _setCustomName, _levelItemAttributeId) = (name, color, true, -1);

    public ItemColor Color
    {
        get => _color;
        set => _color = value;
    }

    public bool IsIgnored
    {
        get => _isIgnored;
        set => _isIgnored = value;
    }

    public bool IsPlacedOnlyInFirstObject
    {
        get => _isPlacedOnlyInFirstObject;
        set => _isPlacedOnlyInFirstObject = value;
    }

    public static ColorParameter Undefined => new("", ItemColor.Unknown);

    public readonly string Name =>
        _setCustomName ? _parameterName : LevelItemAttributes.IdToAttributeMap.GetValueOrDefault(_levelItemAttributeId, "");

    public object Value
    {
        readonly get => _color;
        set => _color = (ItemColor)value;
    }

    public readonly bool IsEquals(LevelParameter data) => Name == data.name && _color == data.ItemColor;

    public readonly bool Equals(IItemParameter? parameter) =>
        parameter is ColorParameter or NumParameter && Name == parameter.Name && (int)_color == Convert.ToInt32(parameter.Value, null);

    public readonly object Clone() => this;

    public readonly override string ToString() => $"Name={Name}; Value={_color}";
}
