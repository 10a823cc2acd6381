namespace Orvat.Framework.OrvatTween.Impl;

public sealed class LocalMoveYTweenData() : PropertyTweenData<Transform, float>(
    "Local move Y", target => target.LocalPosition.Y, (target, value) => target.LocalPosition = target.LocalPosition with { Y = value });
