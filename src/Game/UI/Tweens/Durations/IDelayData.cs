namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>When a step without length happens.</summary>
public interface IDelayData
{
    bool IsDependent { get; }

    float GetValue(float rootDuration);
}
