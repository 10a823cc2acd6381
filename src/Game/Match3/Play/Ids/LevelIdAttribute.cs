namespace Orvat.DeveVudodad.Match3;

/// <summary>Marks authored ids of a level.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LevelIdAttribute : Attribute;
