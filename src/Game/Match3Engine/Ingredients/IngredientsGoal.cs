/*
 * Defines the goal of collecting ingredients: which chip is asked for, what may scatter it and
 * which counter is copied for it. One group of methods works on level data, for goals, target
 * numbers and preview counters, and another on the running session, for current counters and
 * arriving effects. GoalWithEffect is the base, and the completion check rests on its
 * ReachedCount. The target and the scatterer are both nullable, so users of these properties have
 * to allow for a goal that lacks one.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Asks for ingredients.</summary>
public sealed class IngredientsGoal : GoalWithEffect
{
    [Inject] private Slots _slots = null!;
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Authored] private TargetCounter _counterOriginal = null!;
    [Authored] private IngredientChip? _target = null;

    /// <summary>What throws ingredients over the field.</summary>
    [Authored] private BaseSlotContent? _scatterer = null;

    public IngredientChip? Target => _target;

    public BaseSlotContent? Scatterer => _scatterer;

    public int ActiveCount => throw new NotImplementedException();

    public override void SetInfo(LevelGoalInfo info, SessionInfo session) => throw new NotImplementedException();

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        throw new NotImplementedException();

    public override List<TargetCounter> GetCurrentCounters() => throw new NotImplementedException();

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        throw new NotImplementedException();

    /// <summary>
    /// Complete means that ReachedCount is below 1, so despite its name it has to run down and not
    /// up: at 1 the goal is still open, at 0 or -1 it is complete.
    /// </summary>
    public override bool IsComplete() => ReachedCount < 1;

    public override void ShowValue(TargetCounter counter) => throw new NotImplementedException();

    public override List<string> GetTargetRelatedContent() => throw new NotImplementedException();

    protected override int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign, string generatorName) =>
        throw new NotImplementedException();

    /// <summary>
    /// Kept apart from the count for a generator pattern, because a target number can have its
    /// source in the slots of the level or in what a generator brings.
    /// </summary>
    protected override int GetTargetCountFromSlots(List<SlotSettings> slotsSettings) => throw new NotImplementedException();

    protected override int GetTargetCountFromGeneratorPattern(GeneratorPatternData pattern) => throw new NotImplementedException();

    protected override void OnEffectReached(ItemColor itemColor) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
