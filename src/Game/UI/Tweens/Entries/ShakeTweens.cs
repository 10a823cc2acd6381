using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Throws a property about, as strongly as its one point says.</summary>
public abstract class ShakingTweenData(string label, Func<Transform, Vector3> getter, Action<Transform, Vector3> setter)
    : PropertyTweenData<Transform, Vector3>(label, getter, setter)
{
    [Authored] private int _vibrato = 10;
    [Authored] private float _randomness = 90;
    [Authored] private bool _fadeOut = true;

    public override bool ValidatePoints(ITweenPointsData<Vector3>[] points) => points.Length == 1;

    protected override Tween CreateStepTween(Transform target, Vector3 end, float seconds) => CreateShake(target, end, seconds);

    protected override Tween CreateSequenceTween(Transform target, float seconds) =>
        CreateStepTween(target, GetSingleValue(Vector3.Zero), seconds);

    protected ShakeTween CreateShake(Transform target, Vector3 strength, float seconds) =>
        new(() => Getter(target), value => Setter(target, value), strength, seconds, _vibrato, _randomness, _fadeOut) { Target = target };
}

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

public sealed class ShakeRotationTweenData() : ShakingTweenData(
    "Shake Rotation", target => target.Rotation, (target, value) => target.Rotation = value);

public sealed class ShakeScaleTweenData() : ShakingTweenData(
    "Shake Scale", target => target.LocalScale, (target, value) => target.LocalScale = value);

public sealed class ShakeAnchorPosTweenData() : LayoutRectTweenData<Vector2>(
    "Shake Anchor Pos", rect => rect.AnchoredPosition, (rect, value) => rect.AnchoredPosition = value)
{
    [Authored] private int _vibrato = 10;
    [Authored] private float _randomness = 90;
    [Authored] private bool _snapping = false;
    [Authored] private bool _fadeOut = true;

    protected override Tween CreateStepTween(RectTransform rect, Vector2 end, float seconds) => new ShakeTween(
        () => rect.AnchoredPosition3D, value => rect.AnchoredPosition3D = value,
        new Vector3(end, 0), seconds, _vibrato, _randomness, _fadeOut)
    {
        Target = rect,
        IsWhole = _snapping,
    };

    protected override Tween CreateSequenceTween(RectTransform rect, float seconds) =>
        CreateStepTween(rect, Points[0].GetValueWrapper().GetValue(Vector2.Zero), seconds);
}
