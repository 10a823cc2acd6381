using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>A step that runs a tween with an ease.</summary>
public abstract class EasedTweenWrapper<T>(IValueWrapper<T>[] points, bool isDependent, Ease ease, Curve easeCurve)
    : TweenWrapper<T>(points, isDependent)
{
    private bool _isPause;

    /// <summary>What runs now: the tween, or the group that carries its delay.</summary>
    protected Tween? Running { get; private set; }

    /// <summary>Starts a new tween and answers the root duration for the steps that follow.</summary>
    public float RegisterTween(Tween tween, Duration duration, float rootDuration)
    {
        tween.SetEase(ease, easeCurve);
        var running = duration.Delay > 0 ? new TweenGroup().AppendInterval(duration.Delay).Append(tween) : tween;
        running.Completed += () =>
        {
            Running = null;
            InvokeComplete();
        };
        Running = running;
        running.Play();
        return IsDependent ? rootDuration : (float)running.TotalDuration;
    }

    public override void Stop()
    {
        if (Running is not { } running)
            return;
        ClearCompletionHandlers();
        Running = null;
        running.Kill();
    }

    public override void Pause()
    {
        if (_isPause)
            return;
        _isPause = true;
        Running?.Pause();
    }

    public override void Resume()
    {
        if (!_isPause)
            return;
        _isPause = false;
        Running?.Play();
    }
}
