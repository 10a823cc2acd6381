/*
 * Listens to the event raised before a content is hit, so a hit counts whatever it does
 * afterwards; CountIfTarget of the base class filters the target. It also offers itself to the
 * boomerang calculator each time that one prepares its targets.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts the hits on its target, also those that do no damage.</summary>
public sealed class AttemptHitTargetGoal : AffectTargetGoal, IAttemptHitProvider
{
    [Inject] private IBoomerangCalculator _boomerangCalculator = null!;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session)
    {
        base.SetInfo(info, session);
        // Each call subscribes once more, so call it once for each life of the goal.
        Match3SceneSubmodule.OnSlotContentPrepareToHit += OnSlotContentPrepareToHit;
        _boomerangCalculator.OnPrepareToTargets += OnBoomerangCalculatorPrepareToTargets;
    }

    /// <summary>
    /// Gives RealCount, which leaves out hits whose effects are still flying. The target has to be
    /// set.
    /// </summary>
    public (SceneObject? Target, int Count) GetTargetRest() => (Target!.SceneObject, RealCount);

    protected override void OnSessionEnd()
    {
        base.OnSessionEnd();
        Match3SceneSubmodule.OnSlotContentPrepareToHit -= OnSlotContentPrepareToHit;
    }

    protected override void OnKill()
    {
        base.OnKill();
        // Repeats what the session end may have done already; removing an absent handler does
        // nothing.
        Match3SceneSubmodule.OnSlotContentPrepareToHit -= OnSlotContentPrepareToHit;
        _boomerangCalculator.OnPrepareToTargets -= OnBoomerangCalculatorPrepareToTargets;
    }

    private void OnSlotContentPrepareToHit(BaseSlotContent content, HitInfo hit) => CountIfTarget(content);

    private void OnBoomerangCalculatorPrepareToTargets() => _boomerangCalculator.RegisterAttemptHitProvider(this);
}
