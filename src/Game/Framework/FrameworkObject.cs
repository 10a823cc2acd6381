namespace Orvat.Framework;

/// <summary>
/// A plain object that injects itself with the service <typeparamref name="T"/> and whatever else it needs.
/// New classes are better created by the container's factories.
/// </summary>
public abstract class FrameworkObject<T>
{
    protected void Inject()
    {
        if (OrvatFramework.IsReady() && !OrvatFramework.Inject<T>(this))
            Log.Error($"Object {this} found no container for its module {typeof(T)}");
    }
}
