/*
 * Moves a target in world or local space, as a whole vector or along one axis. Each class supplies
 * just a label, a getter and a setter; PropertyTweenData checks the target and builds the tweens.
 */
namespace Orvat.Framework.OrvatTween.Impl;

public sealed class MoveTweenData() : PropertyTweenData<Transform, Vector3>(
    "Move", target => target.Position, (target, value) => target.Position = value);

/// <summary>
/// The setter reads the position afresh and replaces X alone, so a Move Y running at the same time
/// keeps its effect: writing 5 at (1, 2, 3) gives (5, 2, 3).
/// </summary>
public sealed class MoveXTweenData() : PropertyTweenData<Transform, float>(
    "Move X", target => target.Position.X, (target, value) => target.Position = target.Position with { X = value });

public sealed class MoveYTweenData() : PropertyTweenData<Transform, float>(
    "Move Y", target => target.Position.Y, (target, value) => target.Position = target.Position with { Y = value });

public sealed class MoveZTweenData() : PropertyTweenData<Transform, float>(
    "Move Z", target => target.Position.Z, (target, value) => target.Position = target.Position with { Z = value });

/// <summary>
/// LocalPosition is relative to the parent, so a moving parent still carries the target along.
/// </summary>
public sealed class LocalMoveTweenData() : PropertyTweenData<Transform, Vector3>(
    "Local move", target => target.LocalPosition, (target, value) => target.LocalPosition = value);

public sealed class LocalMoveXTweenData() : PropertyTweenData<Transform, float>(
    "Local move X", target => target.LocalPosition.X, (target, value) => target.LocalPosition = target.LocalPosition with { X = value });

public sealed class LocalMoveYTweenData() : PropertyTweenData<Transform, float>(
    "Local move Y", target => target.LocalPosition.Y, (target, value) => target.LocalPosition = target.LocalPosition with { Y = value });

public sealed class LocalMoveZTweenData() : PropertyTweenData<Transform, float>(
    "Local move Z", target => target.LocalPosition.Z, (target, value) => target.LocalPosition = target.LocalPosition with { Z = value });
