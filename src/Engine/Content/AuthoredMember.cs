using System.Reflection;

namespace Engine;

/// <summary>A field or property that content may set and that copies take over.</summary>
internal sealed class AuthoredMember
{
    private readonly FieldInfo? _field;
    private readonly PropertyInfo? _property;
    private bool? _isPlain;

    public AuthoredMember(FieldInfo field)
    {
        _field = field;
        Name = field.Name;
        Type = field.FieldType;
    }

    public AuthoredMember(PropertyInfo property, FieldInfo? backingField)
    {
        _property = property;
        _field = backingField;
        Name = $"{char.ToLowerInvariant(property.Name[0])}{property.Name[1..]}";
        Type = property.PropertyType;
    }

    /// <summary>The name under which content sets it: a field's own, a property's with a small first letter.</summary>
    public string Name { get; }

    public Type Type { get; }

    /// <summary>Whether the value can be handed on as it is.</summary>
    public bool IsPlain => _isPlain ??= PlainText.IsPlain(Type);

    public bool IsProperty => _property is not null;

    /// <summary>Whether the class counts on a value.</summary>
    public bool IsNeeded(NullabilityInfoContext nullability) =>
        (_property is not null ? nullability.Create(_property) : nullability.Create(_field!)).ReadState == NullabilityState.NotNull;

    public object? Get(object target) => _field is not null ? _field.GetValue(target) : _property!.GetValue(target);

    public void Set(object target, object? value)
    {
        if (_field is not null)
            _field.SetValue(target, value);
        else
            _property!.SetValue(target, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }
}
