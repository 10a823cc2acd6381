namespace Orvat.Framework.Loader.Impl;

/// <summary>A component that adds bindings to the container it is given.</summary>
public interface IInstaller
{
    void InstallBindings(Container container);
}
