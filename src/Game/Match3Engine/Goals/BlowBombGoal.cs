/*
 * Carries the settings of a goal about setting off bonuses: which bonus template counts, which
 * counter shows it, and whether the class is compared in place of the template. The values are
 * authored on the goal, and code elsewhere can read only the bonus template, through TargetBomb.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Asks to set off bonuses.</summary>
public sealed class BlowBombGoal : BaseLevelGoal
{
    /// <summary>None for any bonus.</summary>
    [Authored] private BaseChip? _targetBomb = null;

    [Authored] private TargetCounter _targetCounter = null!;

    /// <summary>Bonuses of the same class count, whatever their template.</summary>
    [Authored] private bool _checkType = false;

    /// <summary>
    /// Null is a regular value, not a missing one: it means that any bonus counts, so a caller has
    /// to test for it before reading the template.
    /// </summary>
    public BaseChip? TargetBomb => _targetBomb;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session) => throw new NotImplementedException();

    public override List<TargetCounter> GetCurrentCounters() => throw new NotImplementedException();

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        throw new NotImplementedException();

    public override List<string> GetTargetRelatedContent() => throw new NotImplementedException();

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    public override void ShowValue(TargetCounter counter) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
