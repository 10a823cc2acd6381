using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts the damage that its target takes.</summary>
public class DamageTargetGoal : AffectTargetGoal
{
    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        ToDestroyAllTargets = info[LevelItemAttributes.COLLECT_ALL].Bool;
        Match3SceneSubmodule.OnSlotContentReceiveDamage += OnSlotContentReceiveDamage;
    }

    protected override int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign)
    {
        if (!info[LevelItemAttributes.COLLECT_ALL].Bool)
            return base.GetTargetValue(info, levelDesign);
        if (Target is not null)
            return levelDesign.slots.Sum(GetTargetValueFromSlotSettings);
        Log.Exception(new InvalidOperationException("#DamageTargetGoal#Unable to GetTargetValue because _target is null"));
        return 0;
    }

    protected virtual void OnSlotContentReceiveDamage(BaseSlotContent content, HitInfo hit) => CountIfTarget(content);

    protected override void OnSessionEnd()
    {
        base.OnSessionEnd();
        Match3SceneSubmodule.OnSlotContentReceiveDamage -= OnSlotContentReceiveDamage;
    }

    protected override void OnKill()
    {
        base.OnKill();
        Match3SceneSubmodule.OnSlotContentReceiveDamage -= OnSlotContentReceiveDamage;
    }

    /// <summary>The layers of the target in a slot.</summary>
    private int GetTargetValueFromSlotSettings(SlotSettings slot)
    {
        if (slot.content.Find(content => content.name == Target!.SceneObject.Name) is not { } placed)
            return 0;
        if (Target is not ILayered layered)
            return 1;
        return placed.TryGetParameter(LevelItemAttributes.LAYER, out var layer) ? layer.Int : layered.GetLayerCount();
    }
}
