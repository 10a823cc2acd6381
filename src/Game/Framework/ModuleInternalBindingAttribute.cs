namespace Orvat.Framework;

/// <summary>Marks a type that a module binds for its own use, and names the class behind it.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface)]
public sealed class ModuleInternalBindingAttribute(Type implementation) : Attribute
{
    public readonly Type Implementation = implementation;
}
