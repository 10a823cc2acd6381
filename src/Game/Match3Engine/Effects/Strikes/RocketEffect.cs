/*
 * Describes a strike that starts with an inertia away from its path and then accelerates towards
 * the target. Several inertia settings exist twice, once in general and once for near targets, so
 * tuning one of a pair leaves the other as it is. The ranges and factors feed a flight whose next
 * place comes from GetNewPosition.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A strike that swings out, then speeds up and turns to its target.</summary>
public class RocketEffect : StrikeEffect
{
    [Authored] public FloatRange speed = new(0);
    [Authored] public FloatRange accelertion = new(0);
    [Authored] public FloatRange offsetDistace = new(0);
    [Authored] public FloatRange offsetAngle = new(0);
    [Authored] private float _accelerationFactor = 0;
    [Authored] private float _inertiaCancellationSpeed = 0;
    [Authored] private float _startInertiaAccelerationDecelerationStartSpeed = 0;
    [Authored] private float _nearTargetsStartInertiaAccelerationDecelerationStartSpeed = 0;
    [Authored] private float _startInertiaAcceleration = 0;
    [Authored] private float _startInertiaAccelerationCancellationSpeed = 0;
    [Authored] private float _startInertiaAngleOffset = 0;
    [Authored] private float _nearTargetsStartInertiaAngleOffset = 0;
    /// <summary>
    /// The distance that sets near targets apart; the list below grades the acceleration further by
    /// distance.
    /// </summary>
    [Authored] private float _nearTargetsDistanceTrashold = 0;
    [Authored] private float _nearTargetsStartInertiaRotationToTargetSpeed = 0;
    /// <summary>
    /// The list enforces neither an order nor distinct thresholds, so both depend on the authored
    /// data.
    /// </summary>
    [Authored] private List<NearTargetsStartInertiaAccelerationByDistanceTrashold> _nearTargetsStartInertiaAccelerationByDistanceTrasholds = [];

    /// <summary>
    /// Allows a moving target to be followed even when tween clips exist, which the rule in
    /// StrikeEffect would rule out.
    /// </summary>
    protected override bool CanFlyToDynamicTarget => true;

    public override void Initialize() => throw new NotImplementedException();

    public override void SetTarget(Transform target) => throw new NotImplementedException();

    public override Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition) => throw new NotImplementedException();

    /// <summary>How hard a strike at a near target swings out.</summary>
    public record struct NearTargetsStartInertiaAccelerationByDistanceTrashold(
        int DistanceTrashold, float NearTargetsStartInertiaAcceleration);
}
