using System.Collections;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Flies by animations to where its target was, while its view makes up for the way that the target went since.</summary>
public sealed class FlyTweensStrikeEffectWithRocketOffsetCorrection : RocketEffect
{
    private const float SquaredReach = 1e-10f;

    private Vector3 _targetPositionOnStartEffect;
    private bool _isFlyTweensCompleted;

    public override void Initialize()
    {
        _isFlyTweensCompleted = false;
        base.Initialize();
    }

    protected override IEnumerator FlyToDynamicTarget()
    {
        _targetPositionOnStartEffect = targetPosition;
        var correction = View is { } view ? StartRoutine(FollowTarget(view)) : null;
        yield return PlayFlyTweens();
        _isFlyTweensCompleted = true;
        yield return correction;
    }

    protected override Transform GetMovementApplyTransform() => View ?? Transform;

    private IEnumerator FollowTarget(Transform view)
    {
        while (true)
        {
            if (Target.Exists())
                targetPosition = IsOnlyXY ? Target.Position with { Z = Transform.Position.Z } : Target.Position;
            var aim = targetPosition - _targetPositionOnStartEffect;
            var next = GetNewPosition(view.LocalPosition, aim);
            view.LocalPosition = next;
            if (_isFlyTweensCompleted && Vector3.DistanceSquared(next, aim) < SquaredReach)
                yield break;
            if (IsDefaultFlyEffectEnabled)
                view.LocalPosition = next + Vector3.UnitY * TimeAssistant.DeltaTime;
            yield return null;
        }
    }
}
