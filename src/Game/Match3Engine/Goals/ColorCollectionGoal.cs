/*
 * Keeps, for each asked colour, the number of chips still to collect, and tells callers which
 * colours are open. ColorTarget is the state behind this: a colour stays in it as a key, and
 * GetActiveColorTargets filters by what is left. The goal looks for colours rather than for a
 * content template, which is why it names no related content.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Asks for chips of some colours, each with its own counter.</summary>
public sealed class ColorCollectionGoal : GoalWithEffect
{
    [Inject] private ChipsScatterer _chipsScatterer = null!;
    [Inject] private FallingPathGetter _fallingPathGetter = null!;
    [Inject] private Slots _slots = null!;
    [Inject] private MovesFinder _movesFinder = null!;
    [Authored] private ColorTargetCounter _counter = null!;
    [Authored] private bool _hideTargetChipsDestroyAnimation = false;
    [Authored] private float _delayBeforeHideTergetChip = 0;
    /// <summary>
    /// Optional, so it has to be tested for null before use.
    /// </summary>
    [Authored] private StrikeEffect? _bonusCombinationChipsCollectEffect = null;

    /// <summary>What is left of each colour, in the order of the targets.</summary>
    public Dictionary<ItemColor, int> ColorTarget { get; } = [];

    public override void SetInfo(LevelGoalInfo info, SessionInfo session) => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    public override void ForceComplete() => throw new NotImplementedException();

    public override void ShowValue(TargetCounter counter) => throw new NotImplementedException();

    public override List<TargetCounter> GetCurrentCounters() => throw new NotImplementedException();

    public override List<TargetCounter> GetPreviewCounters(
        BaseLevelGoal goal, LevelDesign design, LevelGoalInfo info, IContentConfig config, string generatorName, bool withInstance) =>
        throw new NotImplementedException();

    public override List<LevelGoal> GetLevelGoals(LevelGoalInfo info, LevelDesign design, IContentConfig config, string generatorName) =>
        throw new NotImplementedException();

    /// <summary>
    /// Targets are given by colour, so there is no template name to report; callers get an empty
    /// list, not null.
    /// </summary>
    public override List<string> GetTargetRelatedContent() => [];

    /// <summary>
    /// Colours with nothing left are dropped: 0 red and 4 blue give only blue. The list is built
    /// anew on each call, so a caller may change it without touching ColorTarget, and must ask
    /// again after a count has changed.
    /// </summary>
    public List<ItemColor> GetActiveColorTargets() => [.. from target in ColorTarget where target.Value > 0 select target.Key];

    public int GetNotSpawnedCount() => throw new NotImplementedException();

    public bool IsTargetContent(BaseSlotContent? content, out ItemColor color) => throw new NotImplementedException();

    protected override void OnEffectReached(ItemColor itemColor) => throw new NotImplementedException();

    protected override void OnSessionEnd() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();

    protected override void OnSceneObjectDestroyed() => throw new NotImplementedException();
}
