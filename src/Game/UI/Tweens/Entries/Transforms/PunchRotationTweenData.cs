namespace Orvat.Framework.OrvatTween.Impl;

public sealed class PunchRotationTweenData() : PunchingTweenData(
    "Punch Rotation", target => target.Rotation, (target, value) => target.Rotation = value)
{
    public override bool HasSequenceForm => false;
}
