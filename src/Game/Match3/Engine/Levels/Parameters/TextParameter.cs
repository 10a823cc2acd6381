namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A text as a setting.</summary>
public struct TextParameter() : IItemParameter
{
    [Authored] private string _parameterName = "";
    [Authored] private string _value = "";
    [Authored] private bool _isIgnored = false;
    [Authored] private bool _isPlacedOnlyInFirstObject = false;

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

    public string Name
    {
        readonly get => _parameterName;
        set => _parameterName = value;
    }

    public string Text
    {
        readonly get => _value;
        set => _value = value;
    }

    public object Value
    {
        readonly get => _value;
        set => _value = $"{value}";
    }

    public readonly bool IsEquals(LevelParameter data) => Name == data.name && _value == data.Text;

    public readonly bool Equals(IItemParameter? parameter) =>
        parameter is not null && Name == parameter.Name && _value.Equals(parameter.Value);

    public readonly object Clone() => this;

    public readonly override string ToString() => $"Name={Name}; Value={_value}";
}
