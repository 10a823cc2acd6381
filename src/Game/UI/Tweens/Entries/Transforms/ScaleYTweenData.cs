namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ScaleYTweenData() : PropertyTweenData<Transform, float>(
    "Scale Y", target => target.LocalScale.Y, (target, value) => target.LocalScale = target.LocalScale with { Y = value });
