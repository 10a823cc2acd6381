namespace Orvat.Framework.Loader.Impl;

public sealed class Injector(Container container) : IInjector
{
    public bool Inject<T>(object target)
    {
        if (!container.HasBinding<T>())
            return false;
        container.Inject(target);
        return true;
    }
}
