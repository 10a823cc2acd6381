using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts the damage that its target takes.</summary>
public class DamageTargetGoal : AffectTargetGoal
{
    public override void SetInfo(LevelGoalInfo info, SessionInfo session) => throw new NotImplementedException();

    protected override int GetTargetValue(LevelGoalInfo info, LevelDesign levelDesign) => throw new NotImplementedException();

    protected virtual void OnSlotContentReceiveDamage(BaseSlotContent content, HitInfo hit) => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
