using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class LocalRotationTweenData() : TurningTweenData(
    "Local rotation", target => target.LocalRotation, (target, value) => target.LocalRotation = value, TweenExtensions.RotateLocalTo);
