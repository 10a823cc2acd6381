/*
 * Gives read access to the goal's progress as a pair, the target's scene object and the hits still
 * owed, read from the base state at the moment of the call.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

/// <summary>Counts the hits on its target, also those that do no damage.</summary>
public sealed class AttemptHitTargetGoal : AffectTargetGoal, IAttemptHitProvider
{
    [Inject] private IBoomerangCalculator _boomerangCalculator = null!;

    public override void SetInfo(LevelGoalInfo info, SessionInfo session) => throw new NotImplementedException();

    /// <summary>
    /// A target must be set first, since a null one fails here.
    /// </summary>
    public (SceneObject Target, int Count) GetTargetRest() => (Target!.SceneObject, RealCount);

    protected override void OnSessionEnd() => throw new NotImplementedException();

    protected override void OnKill() => throw new NotImplementedException();
}
