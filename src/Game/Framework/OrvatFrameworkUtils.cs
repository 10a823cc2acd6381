using System.Reflection;

namespace Orvat.Framework;

public static class OrvatFrameworkUtils
{
    private static IReadOnlyList<Type>? _allTypes;

    /// <summary>All types of the loaded libraries, without those that cannot be loaded.</summary>
    public static IEnumerable<Type> AllTypes => _allTypes ??= [.. AppDomain.CurrentDomain.GetAssemblies().SelectMany(TypesOf)];

    public static SceneObject? GetContext()
    {
        if (Engine.Assets.TryLoad<SceneObject>("FrameworkContext", out var template))
            return template;
        Log.Error("FrameworkContext not found!");
        return null;
    }

    /// <summary>"2.14" for "2.14.3"; a text without a dot stays as it is.</summary>
    public static string ShortVersion(string version)
    {
        var dot = version.LastIndexOf('.');
        return dot < 0 ? version : version[..dot];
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
