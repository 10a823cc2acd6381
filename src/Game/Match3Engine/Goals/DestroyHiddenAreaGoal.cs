/*
 * Holds the hidden area a goal asks to have destroyed, together with the counter template that
 * shows it, and judges completion by the number left. The area is authored on the goal and
 * readable from outside through Target; the count itself lives in the base class.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Asks to destroy hidden areas.</summary>
public sealed class DestroyHiddenAreaGoal : BaseLevelGoal
{
    [Authored] private TargetCounter _counter = null!;
    [Authored] private BaseHiddenArea? _target = null;

    /// <summary>
    /// Null until one is authored, so callers have to test it.
    /// </summary>
    public BaseHiddenArea? Target => _target;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session) => throw new NotImplementedException();

    /// <summary>
    /// A count of 0 is complete, so at least one area must be counted for the goal to ask for
    /// anything.
    /// </summary>
    public override bool IsComplete() => RealCount < 1;

    public override List<TargetCounter> GetCurrentCounters() => throw new NotImplementedException();

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        throw new NotImplementedException();

    public override List<string> GetTargetRelatedContent() => throw new NotImplementedException();

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        throw new NotImplementedException();

    public override void ShowValue(TargetCounter counter) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
