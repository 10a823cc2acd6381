using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The authored members of a class, base classes first, found once.</summary>
internal sealed class AuthoredMembers
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, AuthoredMembers> Known = [];

    private readonly List<AuthoredMember> _members = [];
    private readonly Dictionary<string, AuthoredMember> _byName = [];

    private AuthoredMembers(Type type)
    {
        if (type.BaseType is { } parent && parent != typeof(object) && parent != typeof(DataAsset) && parent != typeof(EngineObject))
        {
            var inherited = Of(parent);
            _members = [.. inherited._members];
            _byName = new(inherited._byName);
            (Content, ShortForm) = (inherited.Content, inherited.ShortForm);
        }
        var isRecord = !typeof(Component).IsAssignableFrom(type);
        foreach (var field in type.GetFields(Declared))
            if (field.GetCustomAttribute<AuthoredAttribute>() is { } authored)
                Add(new AuthoredMember(field), authored);
            else if (isRecord && field.IsPublic && !IsDelegate(field.FieldType))
                Add(new AuthoredMember(field), null);
        foreach (var property in type.GetProperties(Declared))
            if (property.GetCustomAttribute<AuthoredAttribute>() is { } authored)
                Add(Member(property) ?? throw new InvalidOperationException($"{type}.{property.Name} is authored but cannot be set"), authored);
            else if (isRecord && IsOpen(property) && Member(property) is { } member)
                Add(member, null);
    }

    public IReadOnlyList<AuthoredMember> All => _members;

    /// <summary>The list that takes the elements which name no field, with the ending of its items' class names.</summary>
    public (AuthoredMember List, string Ending)? Content { get; private set; }

    /// <summary>The member that a text stands for where a whole record is wanted.</summary>
    public AuthoredMember? ShortForm { get; private set; }

    public static AuthoredMembers Of(Type type) => Known.GetOrAdd(type, static type => new AuthoredMembers(type));

    public AuthoredMember? Find(string name) => _byName.GetValueOrDefault(name);

    private static bool IsDelegate(Type type) => typeof(Delegate).IsAssignableFrom(type);

    /// <summary>A setter that only the class itself may call marks state, not content.</summary>
    private static bool IsOpen(PropertyInfo property) =>
        property.GetMethod is { IsPublic: true }
        && property.GetIndexParameters().Length == 0
        && property.SetMethod is null or { IsPublic: true }
        && !IsDelegate(property.PropertyType);

    private static AuthoredMember? Member(PropertyInfo property)
    {
        // Where the setter does nothing but store, the field behind it is quicker, above all at the first use.
        if (property.SetMethod is null || property.SetMethod.IsDefined(typeof(CompilerGeneratedAttribute)))
            return property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", Declared) is { } backingField
                ? new AuthoredMember(property, backingField)
                : null;
        return new AuthoredMember(property, null);
    }

    private void Add(AuthoredMember member, AuthoredAttribute? authored)
    {
        // An overridden property is one with that of the base class; private fields of the same name are two.
        if (member.IsProperty && _byName.TryGetValue(member.Name, out var overridden))
            _members.Remove(overridden);
        _members.Add(member);
        _byName[member.Name] = member;
        if (authored?.FormerName is { } formerName)
            _byName[formerName] = member;
        if (authored?.ItemEnding is { } ending)
            Content = (member, ending);
        if (authored is { IsShortForm: true })
            ShortForm = member;
    }
}
