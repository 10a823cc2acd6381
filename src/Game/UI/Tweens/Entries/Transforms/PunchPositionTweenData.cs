using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class PunchPositionTweenData() : PunchingTweenData(
    "Punch Position", target => target.Position, (target, value) => target.Position = value)
{
    [Authored] private bool _snapping = false;

    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds)
    {
        var punch = CreatePunch(target, end, seconds);
        punch.IsWhole = _snapping;
        return punch;
    }
}
