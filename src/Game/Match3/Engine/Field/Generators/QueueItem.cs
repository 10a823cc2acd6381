/*
 * Pairs a content with the parameters a queue gives it.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

public record struct QueueItem(SceneObject? ChipRef, List<LevelParameter>? DefaultSpawnParameters);
