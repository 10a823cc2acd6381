namespace Orvat.Framework;

/// <summary>Marks a field that holds a sound event.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SoundEventAttribute : Attribute;
