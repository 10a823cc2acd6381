namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ScaleZTweenData() : PropertyTweenData<Transform, float>(
    "Scale Z", target => target.LocalScale.Z, (target, value) => target.LocalScale = target.LocalScale with { Z = value });
