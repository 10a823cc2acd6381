namespace Orvat.Framework.OrvatTween.Impl;

public sealed class LocalMoveTweenData() : PropertyTweenData<Transform, Vector3>(
    "Local move", target => target.LocalPosition, (target, value) => target.LocalPosition = value);
