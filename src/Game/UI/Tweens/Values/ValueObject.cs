namespace Orvat.Framework.OrvatTween;

/// <summary>Hands values that only the running game knows to an authored animation, through the shared values that both refer to.</summary>
public abstract class ValueObject : DataAsset;
