using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class RotationTweenData() : TurningTweenData(
    "Rotation", target => target.Rotation, (target, value) => target.Rotation = value, TweenExtensions.RotateTo);
