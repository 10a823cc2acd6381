using System.Reflection;

namespace Orvat.Framework;

/// <summary>
/// A component that needs a service, named by <typeparamref name="T"/>. One that no container injected injects itself
/// when it wakes; where the service is not bound, its whole object is switched off.
/// </summary>
public abstract class FrameworkBehaviour<T> : Component
{
    [Inject]
    public Container? Container { get; private set; }

    /// <summary>Whether the object has a field for the service that may stay empty.</summary>
    public static bool HasInjectOptionalAttribute<TService>(object target) =>
        target.GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic).Any(field =>
            field.FieldType == typeof(TService) && field.GetCustomAttribute<InjectAttribute>() is { Optional: true });

    protected override void OnWake()
    {
        if (Container is not null)
            return;
        try
        {
            if (OrvatFramework.Inject<T>(this))
                return;
            if (HasInjectOptionalAttribute<T>(this))
                Log.Warning($"Object {SceneObject.Name} is initialized by default value of {typeof(T)}");
            else
                Log.Error($"Object {SceneObject.Name} found no container for its module {typeof(T)}");
            SceneObject.SetActive(false, $"nothing is bound for {typeof(T).Name}");
        }
        catch (Exception exception)
        {
            Log.Error($"Inject FrameworkBehaviour exception {SceneObject.Name}");
            Log.Exception(exception);
        }
    }
}
