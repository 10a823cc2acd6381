using System.Reflection;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests;

/// <summary>A field that content cannot express is found here, not by the author of the content.</summary>
public sealed class AuthoredTypesTests
{
    [Fact]
    public void ContentCanSetEveryAuthoredMember()
    {
        var seen = new HashSet<Type>();
        var faults = new List<string>();
        foreach (var type in typeof(Slot).Assembly.GetTypes())
            if (!type.IsAbstract && !type.ContainsGenericParameters
                && (typeof(Component).IsAssignableFrom(type) || typeof(DataAsset).IsAssignableFrom(type)))
                Check(type);
        Assert.Empty(faults);

        void Check(Type type)
        {
            if (!seen.Add(type))
                return;
            foreach (var member in AuthoredMembers.Of(type).All)
                CheckValue(member.Type, $"{type.Name}.{member.Name}");
        }

        void CheckValue(Type type, string place)
        {
            type = Nullable.GetUnderlyingType(type) ?? type;
            if (PlainText.IsPlain(type) || type == typeof(AuthoredEvent) || References.IsReference(type))
                return;
            if (CollectionType.Of(type) is { } collection)
            {
                if (collection.Key is { } key && !PlainText.IsPlain(key) && !References.IsReference(key))
                    faults.Add($"{place}: a {key.Name} is no key");
                CheckValue(collection.Item, place);
                return;
            }
            try
            {
                Records.Create(type);
                Check(type);
            }
            catch (Exception exception)
            {
                faults.Add($"{place}: {(exception as TargetInvocationException)?.InnerException?.Message ?? exception.Message}");
            }
        }
    }
}
