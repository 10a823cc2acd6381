/*
 * Animates a target's LocalScale, as a whole vector or along one axis, through PropertyTweenData.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ScaleTweenData() : PropertyTweenData<Transform, Vector3>(
    "Scale", target => target.LocalScale, (target, value) => target.LocalScale = value);

/// <summary>
/// The setter reads the scale afresh and replaces X alone: writing 2 at (1, 1, 1) gives (2, 1, 1),
/// so tweens on other axes can run alongside.
/// </summary>
public sealed class ScaleXTweenData() : PropertyTweenData<Transform, float>(
    "Scale X", target => target.LocalScale.X, (target, value) => target.LocalScale = target.LocalScale with { X = value });

public sealed class ScaleYTweenData() : PropertyTweenData<Transform, float>(
    "Scale Y", target => target.LocalScale.Y, (target, value) => target.LocalScale = target.LocalScale with { Y = value });

public sealed class ScaleZTweenData() : PropertyTweenData<Transform, float>(
    "Scale Z", target => target.LocalScale.Z, (target, value) => target.LocalScale = target.LocalScale with { Z = value });
