using System.Diagnostics.CodeAnalysis;

namespace Engine.Injection;

/// <summary>Knows which object serves which contract, and injects them. A child sees its parent's bindings and may replace them for itself.</summary>
public sealed class Container(Container? parent = null) : IDisposable
{
    public Container? Parent { get; } = parent;

    public T Resolve<T>() where T : class => (T)Resolve(typeof(T));

    public object Resolve(Type contract) => throw new NotImplementedException();

    public bool TryResolve<T>([NotNullWhen(true)] out T? service) where T : class => throw new NotImplementedException();

    public bool HasBinding(Type contract, bool includeParents = true) => throw new NotImplementedException();

    /// <summary>Fills the <see cref="InjectAttribute"/> members of an object that exists already.</summary>
    public void Inject(object target) => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}
