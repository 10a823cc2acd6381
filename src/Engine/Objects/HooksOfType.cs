using System.Reflection;

namespace Engine;

/// <summary>Finds once per class which hooks it overrides, so that thousands of still objects cost nothing a frame.</summary>
internal static class HooksOfType
{
    private static readonly Dictionary<Type, ComponentHooks> Known = [];

    public static ComponentHooks Get(Type type)
    {
        if (!Known.TryGetValue(type, out var hooks))
        {
            foreach (var hook in Enum.GetValues<ComponentHooks>())
                if (hook != ComponentHooks.None && Overrides(type, $"On{hook}"))
                    hooks |= hook;
            Known[type] = hooks;
        }
        return hooks;
    }

    private static bool Overrides(Type type, string name) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(Component);
}
