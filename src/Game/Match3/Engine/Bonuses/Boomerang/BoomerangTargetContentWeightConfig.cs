/*
 * Answers how much a content or floor is worth as a boomerang target, by looking up its name in
 * authored tables. Separate tables serve plain contents, layered contents and destroyable floors,
 * and the entry found picks its number by whether a goal wants the content and, for layers and
 * floors, whether the hit is the last. The methods that take a level design add that level's
 * modifier for the name. The remaining settings are single weights and flags that the target
 * choice reads directly.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>What contents are worth to boomerangs, by their names.</summary>
public sealed class BoomerangTargetContentWeightConfig : DataAsset
{
    [Authored] private ContentWeight[] _contentWeights = [];
    [Authored] private LayeredContentWeight[] _layeredContentWeights = [];
    [Authored] private LayeredContentWeight[] _destroyableFloorContentWeights = [];
    [Authored] private EverySlotReceivingDamageContent[] _everySlotReceivingDamageContent = [];
    [Authored] private int _artifactPathWeight = 0;
    [Authored] private int _waterSpreadWeight = 0;
    [Authored] private int _hiddenAreaTargetWeight = 0;
    [Authored] private bool _isHiddenAreaTargetLoweredPriorityTarget = false;
    [Authored] private int _blasterTargetWeight = 0;
    [Authored] private bool _isBlasterTargetLoweredPriorityTarget = false;
    [Authored] private bool _isBoomerangBlowPointsLowPriorityTargets = false;

    public int ArtifactPathWeight => _artifactPathWeight;

    public int WaterSpreadWeight => _waterSpreadWeight;

    public int HiddenAreaTargetWeight => _hiddenAreaTargetWeight;

    public bool IsHiddenAreaTargetLoweredPriorityTarget => _isHiddenAreaTargetLoweredPriorityTarget;

    public int BlasterTargetWeight => _blasterTargetWeight;

    public bool IsBlasterTargetLoweredPriorityTarget => _isBlasterTargetLoweredPriorityTarget;

    public bool IsBoomerangBlowPointsLowPriorityTargets => _isBoomerangBlowPointsLowPriorityTargets;

    /// <summary>With the level's own addition.</summary>
    public (int Weight, bool IsLoweredPriorityTarget) GetContentWeight(
        BaseSlotContent? content, LevelDesign levelDesign, bool isTarget, bool isLastHit)
    {
        // The default is weight 0 and not lowered, so a missing content neither attracts
        // boomerangs nor loses a tie.
        if (content is null)
            return default;
        var name = content.SceneObject.Name;
        // A layered content without a layered entry falls through to the plain table, where the
        // last hit makes no difference.
        if (content is ILayered && TryGetLayeredWeightByContentName(name, levelDesign, isTarget, isLastHit, out var weight, out var isLowered))
            return (weight, isLowered);
        // When no entry matches, Find returns a default struct with zero weights and no lowered
        // flag. The content is then worth just the level's modifier.
        var entry = Array.Find(_contentWeights, entry => entry.ContentName == name);
        return (levelDesign.GetContentWeightModifier(name) + entry.Select(isTarget), entry.IsLoweredPriorityTarget);
    }

    /// <summary>Only floors with an entry are worth anything.</summary>
    public (int Weight, bool IsLoweredPriorityTarget) GetDestroyableFloorWeight(
        BaseSlotContent? content, LevelDesign levelDesign, bool isTarget, bool isLastHit) =>
        content is not null && TryFind(_destroyableFloorContentWeights, content.SceneObject.Name, out var entry)
            ? (levelDesign.GetContentWeightModifier(entry.ContentName) + entry.Select(isTarget, isLastHit), entry.IsLoweredPriorityTarget)
            : default;

    /// <summary>
    /// Returns false with weight 0 when the name or level is missing or the table has no entry.
    /// True means an entry exists, even if its weight comes to 0, so callers must go by the result
    /// and not by the weight.
    /// </summary>
    public bool TryGetLayeredWeightByContentName(
        string? contentName, LevelDesign? levelDesign, bool isTarget, bool isLastHit, out int weight, out bool isLoweredPriorityTarget)
    {
        (weight, isLoweredPriorityTarget) = (0, false);
        if (string.IsNullOrEmpty(contentName) || levelDesign is null || !TryFind(_layeredContentWeights, contentName, out var entry))
            return false;
        // With a level modifier of 3, a wanted content on its last hit and an entry of 10 for that
        // case, the weight is 13.
        weight = levelDesign.GetContentWeightModifier(contentName) + entry.Select(isTarget, isLastHit);
        isLoweredPriorityTarget = entry.IsLoweredPriorityTarget;
        return true;
    }

    public bool IsEverySlotReceivingDamageContent(BaseSlotContent content) =>
        Array.Exists(_everySlotReceivingDamageContent, entry => entry.ContentName == content.SceneObject.Name);

    /// <summary>Without the level's own addition.</summary>
    public int GetContentWeight(BaseSlotContent? content, bool isTarget) =>
        content is null ? 0
        : content is ILayered && TryFind(_layeredContentWeights, content.SceneObject.Name, out var entry) ? entry.Select(isTarget, isLastHit: false)
        : Array.Find(_contentWeights, entry => entry.ContentName == content.SceneObject.Name).Select(isTarget);

    /// <summary>
    /// Works from a name alone, so it can't tell whether the content is layered. It tries the
    /// plain, layered and floor tables in that order, and the first match wins even when its weight
    /// is 0. Layered and floor entries give their weight for a hit that is not the last.
    /// </summary>
    public int GetContentWeight(string contentName, bool isTarget)
    {
        foreach (var entry in _contentWeights)
            if (entry.ContentName == contentName)
                return entry.Select(isTarget);
        // The second search runs only if the first fails, so a layered entry is not overwritten by
        // a floor entry of the same name.
        return TryFind(_layeredContentWeights, contentName, out var layered) || TryFind(_destroyableFloorContentWeights, contentName, out layered)
            ? layered.Select(isTarget, isLastHit: false)
            : 0;
    }

    private static bool TryFind(LayeredContentWeight[] weights, string name, out LayeredContentWeight found)
    {
        // Find on structs gives a default value instead of null when nothing matches. Its name is
        // null, so comparing names again tells a real entry from a miss. The name passed in must
        // not be null, or a miss would pass as found.
        found = Array.Find(weights, entry => entry.ContentName == name);
        return found.ContentName == name;
    }
}
