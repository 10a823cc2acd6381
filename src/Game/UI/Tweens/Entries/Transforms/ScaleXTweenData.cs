namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ScaleXTweenData() : PropertyTweenData<Transform, float>(
    "Scale X", target => target.LocalScale.X, (target, value) => target.LocalScale = target.LocalScale with { X = value });
