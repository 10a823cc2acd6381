namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ScaleTweenData() : PropertyTweenData<Transform, Vector3>(
    "Scale", target => target.LocalScale, (target, value) => target.LocalScale = value);
