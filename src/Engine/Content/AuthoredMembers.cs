using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The authored members of a class, base classes first, found once.</summary>
internal sealed class AuthoredMembers
{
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
        foreach (var field in DeclaredMembers.Fields(type))
        {
            var mark = field.FindMark(nameof(AuthoredAttribute));
            if (mark != Mark.None || (isRecord && field.IsPublic))
                Add(new AuthoredMember(field.Load()), mark);
        }
        foreach (var property in DeclaredMembers.Properties(type))
        {
            var mark = property.FindMark(nameof(AuthoredAttribute));
            // A setter that only the class itself may call marks state, not content.
            if (mark == Mark.None && !(isRecord && property.IsPublic))
                continue;
            if (Member(property) is { } member)
                Add(member, mark);
            else if (mark != Mark.None)
                throw new InvalidOperationException($"{type}.{property.Name} is authored but cannot be set");
        }
    }

    public IReadOnlyList<AuthoredMember> All => _members;

    /// <summary>The list that takes the elements which name no field, with the ending of its items' class names.</summary>
    public (AuthoredMember List, string Ending)? Content { get; private set; }

    /// <summary>The member that a text stands for where a whole record is wanted.</summary>
    public AuthoredMember? ShortForm { get; private set; }

    public static AuthoredMembers Of(Type type) => Known.GetOrAdd(type, static type => new AuthoredMembers(type));

    public AuthoredMember? Find(string name) => _byName.GetValueOrDefault(name);

    /// <summary>Where the setter does nothing but store, the field behind it is quicker, above all at the first use.</summary>
    private static AuthoredMember? Member(DeclaredProperty property)
    {
        if (property.OnlyStores)
            return property.LoadStore() is { } store ? new AuthoredMember(store, property.Name) : null;
        var own = property.Load();
        return own.GetIndexParameters().Length == 0 ? new AuthoredMember(own) : null;
    }

    private void Add(AuthoredMember member, Mark mark)
    {
        if (mark == Mark.None && typeof(Delegate).IsAssignableFrom(member.Type))
            return;
        // An overridden property is one with that of the base class; private fields of the same name are two.
        if (member.IsProperty && _byName.TryGetValue(member.Name, out var overridden))
            _members.Remove(overridden);
        _members.Add(member);
        _byName[member.Name] = member;
        if (mark != Mark.Detailed)
            return;
        var authored = member.Info.GetCustomAttribute<AuthoredAttribute>()!;
        if (authored.FormerName is { } formerName)
            _byName[formerName] = member;
        if (authored.ItemEnding is { } ending)
            Content = (member, ending);
        if (authored.IsShortForm)
            ShortForm = member;
    }
}
