namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>A shared delay: the step is placed with its root and waits its seconds, however long the root is.</summary>
public sealed class DelayWrapper(float delay) : IDelayData
{
    public bool IsDependent => true;

    public float GetValue(float rootDuration) => delay;
}
