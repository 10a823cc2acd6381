namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Flies by animations and still follows a target that moves.</summary>
public sealed class FlyTweensStrikeEffectWithRocketOffsetCorrection : RocketEffect
{
    public override void SetTarget(Transform target) => throw new NotImplementedException();

    public override Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition) => throw new NotImplementedException();

    protected override Transform GetMovementApplyTransform() => throw new NotImplementedException();
}
