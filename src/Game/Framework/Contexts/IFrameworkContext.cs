namespace Orvat.Framework;

/// <summary>Builds its container when it is initialised, and ends its services when it is disposed.</summary>
public interface IFrameworkContext : IInitializable, IDisposable
{
    Container Container { get; }
}

/// <summary>Builds its container below any other.</summary>
public interface IEditorFrameworkContext
{
    Container InitContainer(Container parentContainer);
}
