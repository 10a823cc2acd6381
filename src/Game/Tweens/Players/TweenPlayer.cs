/*
 * Builds a tween sequence from authored data, runs it on this object's transform or a chosen one,
 * and lets go of it when it completes or is stopped. The field _tweenSequence doubles as the
 * running flag: Play refuses while it is set, and the completion callback and Stop clear it.
 * Besides outside calls, OnStart and OnEnable can start it, each behind its own flag, and
 * OnDisable stops it.
 */
namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Plays an animation on its own object or on another one.</summary>
public sealed class TweenPlayer : Component
{
    [Authored] private bool _playOnStart = false;
    [Authored] private bool _playOnActiveObject = false;
    [Authored] private bool _loop = false;
    [Authored] private bool _useCustomTarget = false;
    [Authored] private Transform? _targetTransform = null;
    [Authored] private bool _hasDelay = false;
    [Authored] private float _minTweenStartDelay = 100;
    [Authored] private float _maxTweenStartDelay = 200;
    [Authored] private ITweenSequenceData? _tweenSequenceData = null;

    private ITweenSequence? _tweenSequence;

    public event EventHandler? OnTweenStart;

    public event EventHandler? OnTweenComplete;

    public void Play()
    {
        if (_tweenSequence is not null)
        {
            Log.Warning("Trying to start an already running tween!");
            return;
        }
        if (_tweenSequenceData is null)
            return;
        // Drawn anew at each Play. Without _hasDelay both bounds are ignored and the delay is 0.
        var delay = _hasDelay ? Randomness.Looks.Range(_minTweenStartDelay, _maxTweenStartDelay) : 0;
        // With _useCustomTarget set, _targetTransform has to be authored; the operator only quiets
        // the compiler.
        var target = _useCustomTarget ? _targetTransform! : Transform;
        _tweenSequence = _tweenSequenceData.CreateTweenSequence(target).OnComplete(() =>
        {
            // Cleared before the event is raised, so that a handler may call Play again at once.
            _tweenSequence = null;
            OnTweenComplete?.Invoke(this, EventArgs.Empty);
        });
        if (_loop)
            _tweenSequence.SetLoops(-1);
        _tweenSequence.Play(delay);
        OnTweenStart?.Invoke(this, EventArgs.Empty);
    }

    public void GoToEnd() => _tweenSequence?.GoToEnd();

    public void GoToEndAndKill()
    {
        // The jump comes first: Stop clears the field, and GoToEnd would then do nothing.
        GoToEnd();
        Stop();
    }

    public void Stop()
    {
        _tweenSequence?.Stop();
        _tweenSequence = null;
    }

    public void Pause() => _tweenSequence?.Pause();

    public void Resume() => _tweenSequence?.Resume();

    public void OnComplete(EventHandler handler) => OnTweenComplete += handler;

    protected override void OnStart()
    {
        if (_playOnStart)
            Play();
    }

    protected override void OnEnable()
    {
        if (_playOnActiveObject)
            Play();
    }

    protected override void OnDisable() => Stop();
}
