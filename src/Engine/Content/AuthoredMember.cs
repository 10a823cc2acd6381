using System.Reflection;

namespace Engine;

/// <summary>A field or property that content may set and that copies take over.</summary>
internal sealed class AuthoredMember
{
    private readonly FieldInfo? _field;
    private readonly string? _property;
    private PropertyInfo? _info;
    private bool? _isPlain;

    public AuthoredMember(FieldInfo field)
    {
        _field = field;
        Name = field.Name;
        Type = field.FieldType;
    }

    /// <summary>A property that only stores its value in a field.</summary>
    public AuthoredMember(FieldInfo store, string property)
    {
        _field = store;
        _property = property;
        Name = NameOf(property);
        Type = store.FieldType;
    }

    public AuthoredMember(PropertyInfo property)
    {
        _info = property;
        _property = property.Name;
        Name = NameOf(_property);
        Type = property.PropertyType;
    }

    /// <summary>The name under which content sets it: a field's own, a property's with a small first letter.</summary>
    public string Name { get; }

    public Type Type { get; }

    /// <summary>Whether the value can be handed on as it is.</summary>
    public bool IsPlain => _isPlain ??= PlainText.IsPlain(Type);

    public bool IsProperty => _property is not null;

    /// <summary>What carries the member's attributes.</summary>
    public MemberInfo Info => _property is null ? _field! : Property;

    private PropertyInfo Property => _info ??= _field!.DeclaringType!.GetProperty(_property!, DeclaredMembers.Declared)!;

    /// <summary>Whether the class counts on a value.</summary>
    public bool IsNeeded(NullabilityInfoContext nullability) =>
        (IsProperty ? nullability.Create(Property) : nullability.Create(_field!)).ReadState == NullabilityState.NotNull;

    public object? Get(object target) => _field is not null ? _field.GetValue(target) : Property.GetValue(target);

    public void Set(object target, object? value)
    {
        if (_field is not null)
            _field.SetValue(target, value);
        else
            Property.SetValue(target, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    private static string NameOf(string property) => $"{char.ToLowerInvariant(property[0])}{property[1..]}";
}
