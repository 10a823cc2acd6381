using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

public sealed class ShakePositionTweenData() : ShakingTweenData(
    "Shake Position", target => target.Position, (target, value) => target.Position = value)
{
    [Authored] private bool _snapping = false;

    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds)
    {
        var shake = CreateShake(target, end, seconds);
        shake.IsWhole = _snapping;
        return shake;
    }
}
