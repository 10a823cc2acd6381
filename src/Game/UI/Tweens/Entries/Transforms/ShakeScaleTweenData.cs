namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ShakeScaleTweenData() : ShakingTweenData(
    "Shake Scale", target => target.LocalScale, (target, value) => target.LocalScale = value);
