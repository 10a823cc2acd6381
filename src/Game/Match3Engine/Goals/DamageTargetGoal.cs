/*
 * Counts damage events on the target instead of its destruction, so a target with several layers
 * can count several times. SetInfo subscribes to the damage event, and each event goes to the base
 * class through CountTarget. The starting value is either the authored one or the sum of the
 * target's layers over all slots.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts the damage that its target takes.</summary>
public class DamageTargetGoal : AffectTargetGoal
{
    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        Match3SceneSubmodule.OnSlotContentReceiveDamage += OnSlotContentReceiveDamage;
        ToDestroyAllTargets = info[LevelItemAttributes.COLLECT_ALL].Bool;
    }

    protected override int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign)
    {
        // Reads the level info rather than ToDestroyAllTargets, which SetInfo fills only after the
        // base has run.
        if (!info[LevelItemAttributes.COLLECT_ALL].Bool)
            return base.GetTargetValue(info, levelDesign);
        // A target of 2 authored layers in one slot and one with no layer parameter but 3 layers
        // by template give 5; slots without the target add 0.
        if (Target is { } target)
            return levelDesign.slots.Sum(slot => GetTargetValueFromSlotSettings(slot, target));
        Log.Exception(new InvalidOperationException("#DamageTargetGoal#Unable to GetTargetValue because _target is null"));
        return 0;
    }

    protected virtual void OnSlotContentReceiveDamage(BaseSlotContent content, HitInfo hit) => CountTarget(content);

    protected override void OnSessionEnd()
    {
        base.OnSessionEnd();
        Match3SceneSubmodule.OnSlotContentReceiveDamage -= OnSlotContentReceiveDamage;
    }

    protected override void OnKill()
    {
        base.OnKill();
        // Covers a goal that is killed before its session ends.
        Match3SceneSubmodule.OnSlotContentReceiveDamage -= OnSlotContentReceiveDamage;
    }

    /// <summary>Each layer is a target.</summary>
    private static int GetTargetValueFromSlotSettings(SlotSettings slot, BaseSlotContent target) =>
        slot.GetSlotContent(target.SceneObject.Name) is not { } data ? 0
        : target.Layered is not { } layered ? 1
        : data.TryGetParameter(LevelItemAttributes.LAYER, out var layer) ? layer.Int
        : layered.GetLayerCount();
}
