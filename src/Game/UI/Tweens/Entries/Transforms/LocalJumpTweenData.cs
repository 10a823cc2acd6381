namespace Orvat.Framework.OrvatTween.Impl;

public sealed class LocalJumpTweenData() : JumpingTweenData(
    "Local Jump", target => target.LocalPosition, (target, value) => target.LocalPosition = value);
