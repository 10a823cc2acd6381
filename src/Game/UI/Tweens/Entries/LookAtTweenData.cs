/*
 * Turns the target with LookAt, in step form only.
 */
using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Turns the target towards a place in the world.</summary>
public sealed class LookAtTweenData() : PropertyTweenData<Transform, Vector3>(
    "Look At", target => target.Rotation, (target, value) => target.Rotation = value)
{
    [Authored] private TweenAxis _axisConstraint = TweenAxis.None;
    [Authored] private Vector3 _upDirection = Vector3.UnitY;

    /// <summary>
    /// The inherited CreateLibraryTween throws NotSupportedException while this is false.
    /// </summary>
    public override bool HasSequenceForm => false;

    public override bool ValidatePoints(ITweenPointsData<Vector3>[] points) => points.Length == 1;

    /// <summary>
    /// The end is a place to face, not a rotation, so the inherited tween, which leads the property
    /// to its end, would not do.
    /// </summary>
    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds) =>
        target.LookAt(end, seconds, _axisConstraint, _upDirection);
}
