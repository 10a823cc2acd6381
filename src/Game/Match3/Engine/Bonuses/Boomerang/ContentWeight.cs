/*
 * Defines authored entries that are matched by name when boomerang targets are weighed. The two
 * weight structs each hold several numbers for one content and pick one through Select, by whether
 * a goal wants it and, with layers, whether the hit is the last. The config class links a goal's
 * name to one further content name.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The worth of a content.</summary>
public struct ContentWeight()
{
    /// <summary>
    /// This initializer doesn't run for a default struct, so the name is null in the value that a
    /// failed Array.Find returns.
    /// </summary>
    [Authored] private string _contentName = "";
    [Authored] private int _weight = 0;

    /// <summary>When a goal wants it.</summary>
    [Authored] private int _ifInTargetWeight = 0;

    [Authored] private bool _isLoweredPriorityTarget = false;

    public string ContentName => _contentName;

    public int Weight => _weight;

    public int IfInTargetWeight => _ifInTargetWeight;

    public bool IsLoweredPriorityTarget => _isLoweredPriorityTarget;

    /// <summary>
    /// With a weight of 2 and a wanted weight of 9, the result is 9 if a goal wants the content and
    /// 2 if not. The two are alternatives and are not added.
    /// </summary>
    public readonly int Select(bool isTarget) => isTarget ? _ifInTargetWeight : _weight;
}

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
    /// The four cases are separate numbers, not sums, so a last-layer weight left at 0 makes the
    /// last hit worth 0 even when the ordinary weight is high.
    /// </summary>
    public readonly int Select(bool isTarget, bool isLastHit) => (isTarget, isLastHit) switch
    {
        (true, true) => _ifInTargetLastLayerWeight,
        (false, true) => _lastLayerWeight,
        (true, false) => _ifInTargetWeight,
        (false, false) => _weight,
    };
}

/// <summary>Contents that a goal wants beside its own targets.</summary>
public sealed class GoalLinkedContentConfig : DataAsset
{
    [Authored] private GoalLinkedContent[] _goalLinkedContent = [];

    /// <summary>
    /// Null means either no goal or no link for it, since a failed search returns a default struct
    /// with null names. If several links name the same goal, the first one counts.
    /// </summary>
    public string? GetGoalLinkedContentName(BaseLevelGoal? goal) =>
        goal is null ? null : Array.Find(_goalLinkedContent, link => link.GoalName == goal.SceneObject.Name).ContentName;

    /// <summary>A goal and what it wants as well, by their names.</summary>
    public record struct GoalLinkedContent(string ContentName, string GoalName);
}
