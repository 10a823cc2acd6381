using System.Reflection;

namespace Orvat.Framework;

/// <summary>For tools that look at the framework from outside.</summary>
public static class OrvatFrameworkUtils
{
    /// <summary>All types of the loaded libraries, without those that cannot be loaded.</summary>
    [Obsolete("Ask one assembly for its types")]
    public static IEnumerable<Type> AllTypes => field ??= [.. AppDomain.CurrentDomain.GetAssemblies().SelectMany(TypesOf)];

    /// <summary>The template of the context that everything may live in, if there is one.</summary>
    public static SceneObject? GetContext()
    {
        if (Engine.Assets.TryLoad<SceneObject>("FrameworkContext", out var template))
            return template;
        Log.Error("FrameworkContext not found!");
        return null;
    }

    private static IEnumerable<Type> TypesOf(Assembly assembly)
    {
        try
        {
            return assembly.GetTypes();
        }
        catch (ReflectionTypeLoadException exception)
        {
            return exception.Types.OfType<Type>();
        }
    }
}
