namespace Orvat.Framework.OrvatTween.Impl;

public sealed class JumpTweenData() : JumpingTweenData("Jump", target => target.Position, (target, value) => target.Position = value);
