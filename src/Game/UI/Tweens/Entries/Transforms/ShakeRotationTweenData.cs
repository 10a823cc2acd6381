namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ShakeRotationTweenData() : ShakingTweenData(
    "Shake Rotation", target => target.Rotation, (target, value) => target.Rotation = value);
