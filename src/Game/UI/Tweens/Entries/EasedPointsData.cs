using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>An entry that gains and loses speed.</summary>
public abstract class EasedPointsData<T> : TweenPointsData<T> where T : struct
{
    public Ease Ease { get; set; }

    /// <summary>Progress by time, each from 0 to 1, for <see cref="Ease.Custom"/>.</summary>
    public Curve EaseCurve { get; set; } = Curve.Linear;

    public bool IsEaseCurve => Ease == Ease.Custom;

    public override Tween CreateLibraryTween(Transform target, float rootDuration)
    {
        var tween = base.CreateLibraryTween(target, rootDuration);
        tween.SetEase(Ease, EaseCurve);
        return tween;
    }
}
