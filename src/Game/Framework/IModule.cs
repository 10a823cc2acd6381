namespace Orvat.Framework;

/// <summary>Marks every service that a framework container binds.</summary>
public interface IModule;

/// <summary>Initialises all services of one container once, and disposes them at the end.</summary>
public interface IKernel : IInitializable, IDisposable
{
    bool IsInitiated { get; }
}

/// <summary>Injects objects that others created.</summary>
public interface IInjector
{
    /// <summary>True if the container knows the module, and the object is injected.</summary>
    bool Inject<T>(object target);
}

/// <summary>Marks authored objects that an installer binds as they are.</summary>
public interface IBindingContent;

/// <summary>Marks a type that a module binds for its own use, and names the class behind it.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface)]
public sealed class ModuleInternalBindingAttribute(Type implementation) : Attribute
{
    public readonly Type Implementation = implementation;
}
