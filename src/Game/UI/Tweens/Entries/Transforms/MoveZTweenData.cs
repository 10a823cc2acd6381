namespace Orvat.Framework.OrvatTween.Impl;

public sealed class MoveZTweenData() : PropertyTweenData<Transform, float>(
    "Move Z", target => target.Position.Z, (target, value) => target.Position = target.Position with { Z = value });
