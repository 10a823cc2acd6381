namespace Orvat.Framework.Loader.Impl;

/// <summary>Binds its type under the type's own name and all its interfaces; what stands behind them is up to the entry.</summary>
public abstract class BaseBinding : IBinding
{
    [Authored] private Type _type = typeof(object);

    [Inject] protected Container container = null!;

    public Type Type => _type;

    public bool IsEnabled => true;

    public abstract void InstallBindings();
}
