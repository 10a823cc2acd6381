using System.Reflection;

namespace Engine;

/// <summary>One operation of a component that content asked for, with its argument where it takes one.</summary>
public sealed class AuthoredCall
{
    private const BindingFlags AnyMethod = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public Component? Target { get; init; }

    public string Method { get; init; } = "";

    public object? Argument { get; init; }

    public void Invoke()
    {
        if (!Target.Exists() || FindMethod(Target.GetType(), Method) is not { } method)
            return;
        method.Invoke(Target, BindingFlags.DoNotWrapExceptions, null, method.GetParameters().Length == 0 ? null : [Argument], null);
    }

    /// <summary>The operation with that name that takes at most one argument.</summary>
    internal static MethodInfo? FindMethod(Type type, string name)
    {
        for (var declaring = type; declaring is not null; declaring = declaring.BaseType)
            foreach (var method in declaring.GetMethods(AnyMethod | BindingFlags.DeclaredOnly))
                if (method.Name == name && method.GetParameters().Length <= 1)
                    return method;
        return null;
    }
}
