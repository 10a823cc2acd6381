/*
 * Stores the authored weights that steer boomerangs and looks them up by content name. Plain,
 * layered and destroyable floor contents have separate tables, while special cases such as
 * artifact paths, water spread and hidden areas have single values. Some weights come with a flag
 * that marks the target as lowered priority, which is kept apart from the number itself.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>What contents are worth to boomerangs, by their names.</summary>
public sealed class BoomerangTargetContentWeightConfig : DataAsset
{
    [Authored] private ContentWeight[] _contentWeights = [];
    [Authored] private LayeredContentWeight[] _layeredContentWeights = [];
    [Authored] private LayeredContentWeight[] _destroyableFloorContentWeights = [];
    /// <summary>
    /// Only the names matter to the lookup in IsEverySlotReceivingDamageContent; an empty array
    /// makes it answer false for any content.
    /// </summary>
    [Authored] private EverySlotReceivingDamageContent[] _everySlotReceivingDamageContent = [];
    [Authored] private int _artifactPathWeight = 0;
    [Authored] private int _waterSpreadWeight = 0;
    /// <summary>
    /// Set together with the flag below: the weight says how much the target is worth, the flag
    /// whether it falls into the lowered priority group. The blaster pair works alike.
    /// </summary>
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
        BaseSlotContent? content, LevelDesign levelDesign, bool isTarget, bool isLastHit) => throw new NotImplementedException();

    public (int Weight, bool IsLoweredPriorityTarget) GetDestroyableFloorWeight(
        BaseSlotContent? content, LevelDesign levelDesign, bool isTarget, bool isLastHit) => throw new NotImplementedException();

    /// <summary>
    /// Reports a missing entry through its result, so use weight and isLoweredPriorityTarget only
    /// after true; a weight of 0 alone does not prove that the name is unknown.
    /// </summary>
    public bool TryGetLayeredWeightByContentName(
        string? contentName, LevelDesign? levelDesign, bool isTarget, bool isLastHit, out int weight,
        out bool isLoweredPriorityTarget) => throw new NotImplementedException();

    /// <summary>
    /// Compares the full scene object name exactly, so renaming an object without updating this
    /// asset breaks the match. Content must not be null here, unlike in GetContentWeight.
    /// </summary>
    public bool IsEverySlotReceivingDamageContent(BaseSlotContent content) =>
        Array.Exists(_everySlotReceivingDamageContent, entry => entry.ContentName == content.SceneObject.Name);

    /// <summary>Without the level's own addition.</summary>
    public int GetContentWeight(BaseSlotContent? content, bool isTarget) => throw new NotImplementedException();

    /// <summary>
    /// Returns the bare number; callers who also need the priority flag must use the overload that
    /// takes a LevelDesign.
    /// </summary>
    public int GetContentWeight(string contentName, bool isTarget) => throw new NotImplementedException();
}
