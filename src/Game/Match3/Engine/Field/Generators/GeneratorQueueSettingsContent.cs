/*
 * Holds an authored queue that GeneratorPatternContent copies into its pattern in place of having
 * none.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>An authored queue for generators.</summary>
public sealed class GeneratorQueueSettingsContent : Component
{
    [Authored] public List<QueueItem> QueueItems = [];
    [Authored] public bool IsLooped;
}

public record struct QueueItem(SceneObject? ChipRef, List<LevelParameter>? DefaultSpawnParameters);
