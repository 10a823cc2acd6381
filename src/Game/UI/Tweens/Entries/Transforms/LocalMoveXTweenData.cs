namespace Orvat.Framework.OrvatTween.Impl;

public sealed class LocalMoveXTweenData() : PropertyTweenData<Transform, float>(
    "Local move X", target => target.LocalPosition.X, (target, value) => target.LocalPosition = target.LocalPosition with { X = value });
