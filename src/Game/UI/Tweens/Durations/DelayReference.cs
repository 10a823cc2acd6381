namespace Orvat.Framework.OrvatTween;

/// <summary>A shared delay in seconds.</summary>
public abstract class DelayReference : ValueReferenceBase
{
    public float Delay { get; set; }
}
