namespace Orvat.Framework.OrvatTween;

/// <summary>A value that many animations and the game's code share under one id.</summary>
public abstract class ValueReferenceBase : DataAsset;
