namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>What a level adds to the boomerang's interest in a content.</summary>
public record struct ContentWeightModifier(string ContentName, int WeightModifier);
