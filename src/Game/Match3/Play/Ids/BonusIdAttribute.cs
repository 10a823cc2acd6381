namespace Orvat.DeveVudodad.Match3;

/// <summary>Marks authored ids of a bonus on the board.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BonusIdAttribute : Attribute;
