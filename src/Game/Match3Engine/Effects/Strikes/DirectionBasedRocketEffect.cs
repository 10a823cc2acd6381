/*
 * Describes a strike by two motions, its own speed and an inertia, each with a start value, an
 * acceleration and a maximum. SetupStartInertia takes the starting angle, and GetNewPosition gives
 * the next place from the current and the target position.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A strike that starts in a given direction and turns to its target later.</summary>
public class DirectionBasedRocketEffect : StrikeEffect
{
    [Authored] private float _startSpeed = 0;
    [Authored] private float _acceleration = 0;
    [Authored] private float _maxSpeed = 0;
    [Authored] private float _startInertiaSpeed = 0;
    [Authored] private float _inertiaAcceleration = 0;
    [Authored] private float _maxInertiaSpeed = 0;
    /// <summary>
    /// The rotation of the inertia has a start speed and an acceleration but, unlike the two speeds
    /// above, no maximum among these settings.
    /// </summary>
    [Authored] private float _startInertiaRotationSpeed = 0;
    [Authored] private float _inertiaRotationAcceleration = 0;
    [Authored] private float _startFlyToTargetDelay = 0;

    /// <summary>In degrees.</summary>
    public void SetupStartInertia(float angle) => throw new NotImplementedException();

    public Vector3 GetInertiaDirectionVector() => throw new NotImplementedException();

    public override Vector3 GetNewPosition(Vector3 currentPosition, Vector3 targetPosition) => throw new NotImplementedException();
}
