/*
 * Runs one tween sequence for each listed target, all built from the same data. The list of
 * running sequences is the shared state: Play fills it and refuses while anything is left in it,
 * each completion takes out its own entry, and Stop empties it. Pausing, resuming and jumping to
 * the end go to whatever is still in the list.
 */
namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>Plays an animation on several objects at once.</summary>
public sealed class TweensPlayer : Component
{
    [Authored] private bool _playOnStart = false;
    [Authored] private bool _playOnActiveObject = false;
    [Authored] private bool _loop = false;
    [Authored] private Transform[] _listTargetsTransform = [];
    [Authored] private bool _hasDelay = false;
    [Authored] private ITweenSequenceData? _tweenSequenceData = null;
    [Authored] private float _minTweenStartDelay = 100;
    [Authored] private float _maxTweenStartDelay = 200;

    private readonly List<ITweenSequence> _listTweenSequence = [];

    /// <summary>Raised once for each target.</summary>
    public event EventHandler? OnTweenStart;

    /// <summary>Raised once for each target, when its own animation ends.</summary>
    public event EventHandler? OnTweenComplete;

    public void Play()
    {
        if (_listTweenSequence.Count > 0)
        {
            Log.Warning("Trying to start an already running tween!");
            return;
        }
        if (_tweenSequenceData is null)
            return;
        // Drawn once, before the loop, so that the targets start together: a draw of 150 is passed
        // to each of them.
        var delay = _hasDelay ? Randomness.Looks.Range(_minTweenStartDelay, _maxTweenStartDelay) : 0;
        foreach (var target in _listTargetsTransform)
        {
            var sequence = _tweenSequenceData.CreateTweenSequence(target);
            // Listed before it is played, so that a sequence completing early still finds its
            // entry to remove.
            _listTweenSequence.Add(sequence);
            sequence.OnComplete(() =>
            {
                // With three targets, Play is refused until the third has completed or Stop is
                // called.
                _listTweenSequence.Remove(sequence);
                OnTweenComplete?.Invoke(this, EventArgs.Empty);
            });
            if (_loop)
                sequence.SetLoops(-1);
            sequence.Play(delay);
            // Raised inside the loop: at the first event the sequences of the later targets don't
            // exist yet.
            OnTweenStart?.Invoke(this, EventArgs.Empty);
        }
    }

    public void GoToEnd() => _listTweenSequence.ForEach(sequence => sequence.GoToEnd());

    public void GoToEndAndKill()
    {
        // Needs the sequences still listed, so it must come before Stop.
        GoToEnd();
        Stop();
    }

    public void Stop()
    {
        _listTweenSequence.ForEach(sequence => sequence.Stop());
        _listTweenSequence.Clear();
    }

    public void Pause() => _listTweenSequence.ForEach(sequence => sequence.Pause());

    public void Resume() => _listTweenSequence.ForEach(sequence => sequence.Resume());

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
