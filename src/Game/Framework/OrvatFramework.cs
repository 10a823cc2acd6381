using System.Runtime.CompilerServices;

namespace Orvat.Framework;

/// <summary>Holds the container that serves whatever injects itself.</summary>
public static class OrvatFramework
{
    private static Container? _container;

    /// <summary>A second container takes the place of the first, which is logged as an error.</summary>
    public static Container? Container
    {
        get => _container;
        set
        {
            if (_container is not null && value is not null)
                Log.Error("Reset framework container");
            _container = value;
        }
    }

    public static bool IsReady() => _container is not null;

    public static void Init() => _container = null;

    /// <summary>True if there is a container that knows the module, and the object is injected.</summary>
    public static bool Inject<T>(object target)
    {
        if (_container?.HasBinding<T>() != true)
            return false;
        _container.Inject(target);
        return true;
    }

    /// <summary>The service, or the type's empty value when nothing is bound.</summary>
    public static T? Resolve<T>() => _container?.HasBinding<T>() == true ? _container.Resolve<T>() : default;

    [ModuleInitializer]
    internal static void Register() => RunOnce.BeforeFirstScene(Init);
}
