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
        if (type == typeof(Component))
            return 0;
        if (!Known.TryGetValue(type, out var hooks))
        {
            hooks = (int)Get(type.BaseType!);
            foreach (var method in DeclaredMembers.Methods(type))
                if (method.IsOverride)
                    hooks |= (int)HookOf(method);
            Known[type] = hooks;
        }
        return (ComponentHooks)hooks;
    }

    private static ComponentHooks HookOf(DeclaredMethod method)
    {
        foreach (var (hook, name) in Hooks)
            if (method.IsCalled(name))
                return hook;
        return 0;
    }
}
