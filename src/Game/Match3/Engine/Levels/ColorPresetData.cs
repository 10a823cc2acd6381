namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A colour and how often generators produce it, from 0 to 100.</summary>
public readonly record struct ColorPresetData(ItemColor color, int defaultWeight);

/// <summary>What a level adds to the boomerang's interest in a content.</summary>
public record struct ContentWeightModifier(string ContentName, int WeightModifier);
