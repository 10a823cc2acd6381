/*
 * Turns its object around Z by speed times frame time; the remainder of 360 keeps the angle from
 * growing without end.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Turns its object.</summary>
public sealed class Rotator : Component
{
    /// <summary>In degrees a second.</summary>
    [Authored] private float _rotationSpeed = 0;

    protected override void OnUpdate() =>
        Transform.LocalRotation = new Vector3(0, 0, (Transform.LocalRotation.Z + _rotationSpeed * GameTime.Delta) % 360);
}
