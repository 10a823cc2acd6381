
namespace Orvat.Framework.Loader.Impl;

/// <summary>A component that adds bindings to the container it is given.</summary>
public interface IInstaller
{
    void InstallBindings(Container container);
}

/// <summary>An authored entry that binds one type.</summary>
public interface IBinding : IContextInstaller
{
    Type Type { get; }
}

/// <summary>Binds its type under the type's own name and all its interfaces; what stands behind them is up to the entry.</summary>
public abstract class BaseBinding : IBinding
{
    [Authored] private Type _type = typeof(object);

    [Inject] protected Container container = null!;

    public Type Type => _type;

    public bool IsEnabled => true;

    public abstract void InstallBindings();
}

/// <summary>Binds a new object of the type.</summary>
public sealed class Binding : BaseBinding
{
    public override void InstallBindings() => container.BindAll(Type);
}
