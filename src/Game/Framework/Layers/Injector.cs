namespace Orvat.Framework.Loader.Impl.LayeredContext;

/// <summary>Injects from whatever container is the highest layer at the time.</summary>
public sealed class Injector : IInjector
{
    public Container Container { get; set; } = null!;

    public bool Inject<T>(object target) => new Impl.Injector(Container).Inject<T>(target);
}
