namespace Orvat.Framework.OrvatTween.Impl;

public sealed class MoveXTweenData() : PropertyTweenData<Transform, float>(
    "Move X", target => target.Position.X, (target, value) => target.Position = target.Position with { X = value });
