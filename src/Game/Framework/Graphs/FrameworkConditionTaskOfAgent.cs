namespace Orvat.Framework.Graphs;

/// <summary>A condition about a component of the object whose graph asks.</summary>
public abstract class FrameworkConditionTask<T, TAgent> : FrameworkConditionTask<T> where TAgent : class
{
    protected new TAgent? Agent => base.Agent?.GetComponent<TAgent>();
}
