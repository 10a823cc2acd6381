namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Plays an animation on its targets, all at once.</summary>
public abstract class BaseTweenPlayer : Component
{
    private readonly List<ITweenSequence> _running = [];

    [Authored] private bool _playOnStart = false;
    [Authored] private bool _playOnActiveObject = false;
    [Authored] private bool _loop = false;
    [Authored] private bool _hasDelay = false;
    [Authored] private float _minTweenStartDelay = 100;
    [Authored] private float _maxTweenStartDelay = 200;
    [Authored] private ITweenSequenceData? _tweenSequenceData = null;

    /// <summary>In place of the other: an animation that runs step by step.</summary>
    [Authored] private TweenSubSequenceData? _steps = null;

    private bool _isStarted;

    /// <summary>Raised once for each target.</summary>
    public event EventHandler? OnTweenStart;

    /// <summary>Raised once for each target, when its own animation ends.</summary>
    public event EventHandler? OnTweenComplete;

    protected abstract IEnumerable<Transform> Targets { get; }

    public void Play()
    {
        if (_running.Count > 0)
        {
            Log.Warning("Trying to start an already running tween!");
            return;
        }
        if (_tweenSequenceData is null && _steps is null)
            return;
        var delay = _hasDelay ? Randomness.Looks.Range(_minTweenStartDelay, _maxTweenStartDelay) : 0;
        foreach (var target in Targets)
        {
            var sequence = _steps?.CreateTweenSequence(target) ?? _tweenSequenceData!.CreateTweenSequence(target);
            _running.Add(sequence);
            sequence.OnComplete(() =>
            {
                _running.Remove(sequence);
                OnTweenComplete?.Invoke(this, EventArgs.Empty);
            });
            if (_loop)
                sequence.SetLoops(-1);
            sequence.Play(delay);
            OnTweenStart?.Invoke(this, EventArgs.Empty);
        }
    }

    public void GoToEnd() => _running.ForEach(sequence => sequence.GoToEnd());

    public void GoToEndAndKill()
    {
        GoToEnd();
        Stop();
    }

    public void Stop()
    {
        _running.ForEach(sequence => sequence.Stop());
        _running.Clear();
    }

    public void Pause() => _running.ForEach(sequence => sequence.Pause());

    public void Resume() => _running.ForEach(sequence => sequence.Resume());

    public void OnComplete(EventHandler handler) => OnTweenComplete += handler;

    protected override void OnStart() => _isStarted = true;

    /// <summary>What is to be played at the start begins now, or the object would be seen as it is for a frame.</summary>
    protected override void OnEnable()
    {
        if (_playOnActiveObject || (_playOnStart && !_isStarted))
            Play();
    }

    protected override void OnDisable() => Stop();
}
