using Engine.Animation;

namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>A step that is over as soon as it starts.</summary>
public sealed class EmptyTween : ITween
{
    private Action? _onComplete;

    public bool IsDependent => true;

    public float Play(float rootDuration)
    {
        var completed = _onComplete;
        _onComplete = null;
        completed?.Invoke();
        return rootDuration;
    }

    public void OnComplete(Action handler) => _onComplete += handler;

    public void Play() => Play(0);

    public void GoToEnd()
    {
    }

    public void Stop()
    {
    }

    public void Pause()
    {
    }

    public void Resume()
    {
    }
}

/// <summary>Moves nothing; an independent one leaves a gap as long as the root before it.</summary>
public sealed class EmptyTweenData : ITweenData
{
    public bool IsDependent { get; set; }

    public ITween CreateTween(Transform target) => new EmptyTween();

    public Tween CreateLibraryTween(Transform target, float rootDuration) => throw new NotSupportedException("an empty entry moves nothing");
}
