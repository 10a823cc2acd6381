namespace Orvat.DeveVudodad.Match3;

/// <summary>Marks authored keys of a booster.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BoosterKeyIdAttribute : Attribute;
