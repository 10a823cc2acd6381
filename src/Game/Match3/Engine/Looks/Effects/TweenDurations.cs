using Orvat.Framework.OrvatTween;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

public static class TweenDurations
{
    /// <summary>Plays an animation, in as much time as given if it leaves that open.</summary>
    public static ITweenSequence PlayFor(this ITweenSequenceData clip, float duration, Transform target)
    {
        if (clip.GetValueObject<DurationValueObject>() is { } length)
            length.Duration = new Duration(duration);
        return clip.CreateTweenSequence(target).Play(0);
    }
}
