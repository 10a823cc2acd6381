using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

public static class TweenHelper
{
    private const int Tweens = 640;
    private const int Sequences = 256;

    /// <summary>Called once before anything moves.</summary>
    public static void Init() => Tween.Reserve(Tweens + Sequences);
}
