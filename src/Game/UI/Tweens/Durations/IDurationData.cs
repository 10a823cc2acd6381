namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>When an entry of an animation begins and how long it takes.</summary>
public interface IDurationData
{
    /// <summary>The entry runs beside the independent one before it, its root, instead of after it.</summary>
    bool IsDependent { get; }

    Duration GetValue(float rootDuration);
}
