using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;

namespace Engine;

/// <summary>
/// What content forgot to set shows only where somebody uses it, with a fault that names neither. So while the game is being developed, a component says it as
/// it wakes.
/// </summary>
internal static class MissingReferences
{
    private static readonly ConcurrentDictionary<Type, AuthoredMember[]> Needed = [];

    [Conditional("DEBUG")]
    public static void Report(Component component)
    {
        foreach (var member in Needed.GetOrAdd(component.GetType(), FindNeeded))
            if (member.Get(component) is null)
                Log.Exception(new InvalidOperationException($"{component} needs '{member.Name}', which content leaves out"));
    }

    private static AuthoredMember[] FindNeeded(Type type)
    {
        var nullability = new NullabilityInfoContext();
        return [.. AuthoredMembers.Of(type).All.Where(member => !member.Type.IsValueType && member.IsNeeded(nullability))];
    }
}
