/*
 * Adds goal matching to the glitter waves of SlotEffectPlayer and offers it to the hint code as an
 * IMatch3Hint. A hint is played for one goal, with an optional callback, and contents are compared
 * by colour or by target content.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Lets the contents that a goal asks for glitter.</summary>
public sealed class GoalHintSlotEffectPlayer : SlotEffectPlayer, IMatch3Hint
{
    [Inject] private HintController _hintController = null!;
    [Authored] private bool _isPlainGlittingEnabled = false;

    public HintType Type => HintType.Field;

    public void PlayHint(BaseLevelGoal goal, Action? onPlayedCallback) => throw new NotImplementedException();

    public void StopAllHints() => throw new NotImplementedException();

    public override void Launch() => throw new NotImplementedException();

    public override bool IsComplete() => throw new NotImplementedException();

    public bool IsSlotColorMatch(BaseSlotContent content, ItemColor color) => throw new NotImplementedException();

    public bool IsContentMatchTarget(BaseSlotContent content, BaseSlotContent? target) => throw new NotImplementedException();

    /// <summary>
    /// True as soon as one target matches, because Exists stops at the first hit: with three
    /// targets of which the second matches, the single-target overload runs twice. An empty list
    /// gives false, and a null list throws.
    /// </summary>
    public bool IsContentMatchTarget(BaseSlotContent content, List<BaseSlotContent> targets) =>
        targets.Exists(target => IsContentMatchTarget(content, target));

    protected override void Complete() => throw new NotImplementedException();
}
