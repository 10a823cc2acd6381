namespace Orvat.Framework.OrvatTween.Impl;

public sealed class LocalMoveZTweenData() : PropertyTweenData<Transform, float>(
    "Local move Z", target => target.LocalPosition.Z, (target, value) => target.LocalPosition = target.LocalPosition with { Z = value });
