/*
 * Describes a goal of covering the field with one floor modifier: the template to lay, the counter
 * that shows progress, and access to the slots. As a GoalWithEffect it can send flights to its
 * counter and takes part in the handling of the session's end. Other code reads the floor template
 * through Target and can ask about a single slot through IsGoalSlot.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>Asks to cover the field with a floor.</summary>
public sealed class FillGoal : GoalWithEffect
{
    [Inject] private Slots _slots = null!;
    [Authored] private TargetCounter _counter = null!;
    /// <summary>
    /// A slot modifier, not just any slot content, so only templates of that type can be authored
    /// here.
    /// </summary>
    [Authored] private BaseSlotModifier? _target = null;

    /// <summary>
    /// Null until one is authored; callers have to test it before comparing floors.
    /// </summary>
    public BaseSlotModifier? Target => _target;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session) => throw new NotImplementedException();

    public override List<string> GetTargetRelatedContent() => throw new NotImplementedException();

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        throw new NotImplementedException();

    public override List<TargetCounter> GetCurrentCounters() => throw new NotImplementedException();

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    public override void ShowValue(TargetCounter counter) => throw new NotImplementedException();

    /// <summary>Whether the slot still has to be covered.</summary>
    public bool IsGoalSlot(Slot slot) => throw new NotImplementedException();

    protected override void OnEffectReached(ItemColor itemColor) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
