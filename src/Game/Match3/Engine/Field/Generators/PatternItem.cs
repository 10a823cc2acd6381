/*
 * Pairs a content with the weight and parameters it starts with.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

public record struct PatternItem(SceneObject? ChipRef, int DefaultWeight, List<LevelParameter>? DefaultSpawnParameters);
