namespace Orvat.Framework.OrvatTween.Impl;

public sealed class MoveYTweenData() : PropertyTweenData<Transform, float>(
    "Move Y", target => target.Position.Y, (target, value) => target.Position = target.Position with { Y = value });
