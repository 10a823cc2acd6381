using System.Reflection;

namespace Engine;

/// <summary>Finds once per class which hooks it overrides, so that thousands of still objects cost nothing a frame.</summary>
internal static class HooksOfType
{
    private static readonly (ComponentHooks Hook, string Method)[] Hooks =
    [
        (ComponentHooks.Wake, "OnWake"),
        (ComponentHooks.Enable, "OnEnable"),
        (ComponentHooks.Start, "OnStart"),
        (ComponentHooks.FixedStep, "OnFixedStep"),
        (ComponentHooks.Update, "OnUpdate"),
        (ComponentHooks.LateUpdate, "OnLateUpdate"),
        (ComponentHooks.Disable, "OnDisable"),
        (ComponentHooks.Destroy, "OnDestroy"),
    ];

    // Held as numbers: a map of numbers is compiled ahead in the runtime, which shortens every start.
    private static readonly Dictionary<Type, int> Known = [];

    public static ComponentHooks Get(Type type)
    {
        if (!Known.TryGetValue(type, out var hooks))
        {
            foreach (var (hook, method) in Hooks)
                if (Overrides(type, method))
                    hooks |= (int)hook;
            Known[type] = hooks;
        }
        return (ComponentHooks)hooks;
    }

    private static bool Overrides(Type type, string name) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(Component);
}
