/*
 * Lowers the goal's count by one for each belt element destroyed, and plays the collection effect
 * from its slot. It listens to the signal that UskoConveyor sends when a cell's last layer goes,
 * from SetInfo until the session ends or the goal is killed. An element counts once, however many
 * layers it had, which matches how GetTargetValue counts cells of the level.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Counts the elements that belts have lost.</summary>
public sealed class UskoConveyorGoal : AffectTargetGoal
{
    /// <summary>What stands in level files for the belts.</summary>
    [Authored] private UskoConveyorPart _conveyorPart = null!;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        Match3SceneSubmodule.OnCustomSlotTargetContentReachZeroContentLifeInSlot += OnElementDestroyed;
    }

    /// <summary>
    /// Accepts the part from level files as well as the usual target.
    /// </summary>
    public override bool IsTargetContent(BaseSlotContent? content) => base.IsTargetContent(content) || _conveyorPart.EqualContent(content);

    public override List<string> GetTargetRelatedContent() => [.. base.GetTargetRelatedContent(), _conveyorPart.SceneObject.Name];

    /// <summary>
    /// For "collect all", slots are counted from the level design: parts with layers of 2 and 0 and
    /// one without a layer entry give 2, as a missing entry counts as an element.
    /// </summary>
    protected override int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign) => info[LevelItemAttributes.COLLECT_ALL].Bool
        ? levelDesign.slots.Count(slot => slot.content.Exists(IsElement))
        : base.GetTargetValue(info, levelDesign);

    protected override void OnKill()
    {
        base.OnKill();
        Match3SceneSubmodule.OnCustomSlotTargetContentReachZeroContentLifeInSlot -= OnElementDestroyed;
    }

    /// <summary>
    /// The handler is removed here and in OnKill, whichever comes first; removing it again does
    /// nothing.
    /// </summary>
    protected override void OnSessionEnd()
    {
        Match3SceneSubmodule.OnCustomSlotTargetContentReachZeroContentLifeInSlot -= OnElementDestroyed;
        base.OnSessionEnd();
    }

    /// <summary>Cells that begin empty have nothing to collect.</summary>
    private bool IsElement(SlotContentData content) =>
        content.name == _conveyorPart.SceneObject.Name && !(content.TryGetParameter(LevelItemAttributes.LAYER, out var layer) && layer.Int < 1);

    private void OnElementDestroyed(BaseSlotContent content, Slot slot)
    {
        // Other contents send this signal too, and elements destroyed after the goal is reached
        // must not push the count below zero.
        if (RealCount <= 0 || Target?.EqualContent(content) != true)
            return;
        DecreaseRealCountWithInvokeEvent();
        StartRoutine(PlayCollectionEffect(collectionEffect, slot.Transform.Position, TargetCounterInstance?.nodeTarget, ItemColor.Unknown));
    }
}
