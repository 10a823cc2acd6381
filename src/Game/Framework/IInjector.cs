namespace Orvat.Framework;

/// <summary>Injects objects that others created.</summary>
public interface IInjector
{
    /// <summary>True if the container knows the module, and the object is injected.</summary>
    bool Inject<T>(object target);
}
