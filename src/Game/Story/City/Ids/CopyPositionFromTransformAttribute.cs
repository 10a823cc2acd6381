namespace Orvat.DeveVudodad.City;

/// <summary>Marks an authored position that a tool may take over from an object.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class CopyPositionFromTransformAttribute : Attribute;
