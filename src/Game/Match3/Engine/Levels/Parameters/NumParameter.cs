namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A number as a setting.</summary>
public struct NumParameter : IItemParameter
{
    [Authored] private bool _setCustomName = false;
    [Authored] private string _parameterName = "";
    [Authored] private int _levelItemAttributeId = 0;
    [Authored] private int _value = 0;
    [Authored] private bool _isIgnored = false;
    [Authored] private bool _isPlacedOnlyInFirstObject = false;

    public NumParameter(string name, int value) =>
        (_parameterName, _value, _setCustomName, _levelItemAttributeId) = (name, value, true, -1);

    public bool IsIgnored => _isIgnored;

    public bool IsPlacedOnlyInFirstObject => _isPlacedOnlyInFirstObject;

    public static NumParameter Undefined => new("undefined", int.MinValue);

    public readonly string Name =>
        _setCustomName ? _parameterName : LevelItemAttributes.IdToAttributeMap.GetValueOrDefault(_levelItemAttributeId, "");

    public int Number
    {
        readonly get => _value;
        set => _value = value;
    }

    public object Value
    {
        readonly get => _value;
        set => _value = (int)value;
    }

    public readonly bool IsEquals(LevelParameter data) => Name == data.name && _value == data.Int;

    public readonly bool Equals(IItemParameter? parameter) =>
        parameter is ColorParameter or NumParameter && Name == parameter.Name && _value == Convert.ToInt32(parameter.Value, null);

    public readonly object Clone() => this;

    public readonly override string ToString() => $"Name={Name}; Value={_value}";
}
