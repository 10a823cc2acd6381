namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An effect that its owner may break off.</summary>
public abstract class IManualBreakEffect : IEffect
{
    public abstract void Break();
}
