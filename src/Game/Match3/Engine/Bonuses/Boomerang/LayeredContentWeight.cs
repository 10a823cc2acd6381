/*
 * Holds the authored weights of one layered content, found by its name, and picks one of four by
 * whether a goal wants it and whether the hit is the last.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The worth of a content with layers.</summary>
public struct LayeredContentWeight()
{
    [Authored] private string _contentName = "";
    [Authored] private int _weight = 0;
    [Authored] private int _lastLayerWeight = 0;
    [Authored] private int _ifInTargetWeight = 0;
    [Authored] private int _ifInTargetLastLayerWeight = 0;
    [Authored] private bool _isLoweredPriorityTarget = false;

    public string ContentName => _contentName;

    public int Weight => _weight;

    public int LastLayerWeight => _lastLayerWeight;

    public int IfInTargetWeight => _ifInTargetWeight;

    public int IfInTargetLastLayerWeight => _ifInTargetLastLayerWeight;

    public bool IsLoweredPriorityTarget => _isLoweredPriorityTarget;

    /// <summary>
    /// With weights of 2, 4 for the last layer, 6 when wanted and 10 for both, a wanted content on
    /// its last hit gives 10 and an unwanted one 4.
    /// </summary>
    public readonly int Select(bool isTarget, bool isLastHit) => (isTarget, isLastHit) switch
    {
        (true, true) => _ifInTargetLastLayerWeight,
        (false, true) => _lastLayerWeight,
        (true, false) => _ifInTargetWeight,
        (false, false) => _weight,
    };
}
