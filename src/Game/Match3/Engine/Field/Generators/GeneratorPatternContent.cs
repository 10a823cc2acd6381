/*
 * Turns a pattern authored on a scene object into the data generators work with. ApplyTo
 * overwrites the given GeneratorPatternData, and GeneratorPatternsList.GetDefault uses it to build
 * a list of one pattern.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The authored pattern that levels without patterns of their own play with.</summary>
public sealed class GeneratorPatternContent : Component
{
    [Authored] public List<PatternItem> Pattern = [];
    [Authored] public GeneratorQueueSettingsContent? QueueOverride;
    [Authored] public bool IsPreventGenerateSameItemTwice;

    /// <summary>Replaces what <paramref name="pattern"/> produces; its number stays.</summary>
    public void ApplyTo(GeneratorPatternData pattern)
    {
        pattern.PatternName = SceneObject.Name;
        pattern.PatternItemsParameters = Pattern.ConvertAll(item => new ItemWeightedSpawnParameters
        {
            ChipName = item.ChipRef?.Name ?? "",
            Weight = item.DefaultWeight,
            SpawnParameters = item.DefaultSpawnParameters?.CloneAll() ?? [],
        });
        pattern.IsPreventGenerateSameItemTwice = IsPreventGenerateSameItemTwice;
        // Without an override the queue is switched off and emptied, and IsQueueLooped keeps its
        // old value.
        pattern.IsQueueExist = QueueOverride is not null;
        pattern.QueueItemsParameters = [];
        if (QueueOverride is null)
            return;
        // Count stays at DEFAULT_COUNT, so each authored entry comes once per run and has no
        // blocker.
        pattern.QueueItemsParameters = QueueOverride.QueueItems.ConvertAll(item => new GenerationSpawnParameters
        {
            ChipName = item.ChipRef?.Name ?? "",
            SpawnParameters = item.DefaultSpawnParameters?.CloneAll() ?? [],
        });
        pattern.IsQueueLooped = QueueOverride.IsLooped;
    }
}

/// <summary>
/// Without a ChipRef the name becomes empty, and TrySpawnItem creates nothing for an empty name.
/// </summary>
public record struct PatternItem(SceneObject? ChipRef, int DefaultWeight, List<LevelParameter>? DefaultSpawnParameters);
