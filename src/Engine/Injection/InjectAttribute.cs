namespace Engine.Injection;

/// <summary>Marks a constructor, field, property or method that a container fills.</summary>
[AttributeUsage(AttributeTargets.Constructor | AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method | AttributeTargets.Parameter)]
public sealed class InjectAttribute : Attribute
{
    /// <summary>Stays absent when nothing is bound.</summary>
    public bool Optional { get; init; }

    /// <summary>Looks only in the injecting container itself, not in its parents.</summary>
    public bool Local { get; init; }
}
