namespace Orvat.Framework.OrvatTween.Impl;

public sealed class PunchScaleTweenData() : PunchingTweenData(
    "Punch Scale", target => target.LocalScale, (target, value) => target.LocalScale = value)
{
    public override bool HasSequenceForm => false;
}
