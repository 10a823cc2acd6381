namespace Orvat.Framework.OrvatTween.Impl;

public sealed class MoveTweenData() : PropertyTweenData<Transform, Vector3>(
    "Move", target => target.Position, (target, value) => target.Position = value);
