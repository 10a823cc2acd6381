namespace Orvat.Framework.OrvatTween.Impl;

/// <summary>
/// An animation whose steps follow each other by their ends: an independent step waits until all before it are done,
/// dependent ones start with the step before them.
/// </summary>
public sealed class TweenSequence(Transform target, ITween[] sequence) : ITweenSequence
{
    private const int Endless = int.MaxValue;

    private IDisposable? _delaySubscription;
    private bool _isMonitoringTarget;
    private bool _isTargetDestroyOnComplete;
    private int _currentIndex;
    private int _counterOfRunningTween;
    private int _startFrame;
    private Action? _onComplete;
    private int _loops;

    public bool IsPause { get; private set; }

    public ITweenSequence OnComplete(Action handler)
    {
        _onComplete += handler;
        return this;
    }

    public ITweenSequence MonitorTargetDestruction(bool isComplete)
    {
        _isTargetDestroyOnComplete = isComplete;
        if (!_isMonitoringTarget)
            target.Destroyed += EndWithTarget;
        _isMonitoringTarget = true;
        return this;
    }

    public ITweenSequence GoToEnd()
    {
        _loops = 0;
        // Or it would still begin after its end was shown.
        _delaySubscription?.Dispose();
        foreach (var step in sequence)
            step.GoToEnd();
        return this;
    }

    public ITweenSequence Play(float delay)
    {
        if (delay > 0)
            _delaySubscription = GameTimer.After(delay, Begin);
        else
            Begin();
        return this;
    }

    public ITweenSequence Stop()
    {
        _loops = 0;
        _delaySubscription?.Dispose();
        ForgetTarget();
        foreach (var step in sequence)
            step.Stop();
        // The stopped steps do not report back.
        _counterOfRunningTween = 0;
        return this;
    }

    public ITweenSequence Pause()
    {
        if (IsPause)
            return this;
        IsPause = true;
        foreach (var step in sequence)
            step.Pause();
        return this;
    }

    public ITweenSequence Resume()
    {
        if (!IsPause)
            return this;
        IsPause = false;
        foreach (var step in sequence)
            step.Resume();
        return this;
    }

    /// <summary>How often the steps are played again after the first time; below 0 for ever.</summary>
    public ITweenSequence SetLoops(int loops)
    {
        _loops = loops < 0 ? Endless : loops;
        return this;
    }

    public bool IsComplete() => _counterOfRunningTween <= 0;

    private void Begin()
    {
        _delaySubscription?.Dispose();
        _delaySubscription = null;
        _startFrame = GameTime.Frame;
        if (_counterOfRunningTween == 0)
            _currentIndex = 0;
        PlayForRootDuration(0);
    }

    private void PlayForRootDuration(float rootDuration)
    {
        while (_currentIndex < sequence.Length)
        {
            var step = sequence[_currentIndex];
            if (_counterOfRunningTween == 0)
                rootDuration = PlayTween(rootDuration, step);
            else if (step.IsDependent)
                PlayTween(rootDuration, step);
            else
                return;
        }
        if (_counterOfRunningTween > 0 || _delaySubscription is not null)
            return;
        if (_loops >= 1)
            PlayAgain();
        else
            Complete();
    }

    private float PlayTween(float rootDuration, ITween step)
    {
        _currentIndex++;
        _counterOfRunningTween++;
        step.OnComplete(() =>
        {
            _counterOfRunningTween--;
            PlayForRootDuration(rootDuration);
        });
        return step.Play(rootDuration);
    }

    private void PlayAgain()
    {
        if (_loops != Endless)
            _loops--;
        // Steps that take no time would otherwise never let the frame end.
        if (_loops == Endless && _startFrame == GameTime.Frame)
            _delaySubscription = GameTimer.After(0, Begin);
        else
            Begin();
    }

    private void Complete()
    {
        ForgetTarget();
        var completed = _onComplete;
        _onComplete = null;
        completed?.Invoke();
    }

    private void EndWithTarget()
    {
        var completed = _isTargetDestroyOnComplete ? _onComplete : null;
        Stop();
        _onComplete = null;
        completed?.Invoke();
    }

    private void ForgetTarget()
    {
        if (_isMonitoringTarget)
            target.Destroyed -= EndWithTarget;
        _isMonitoringTarget = false;
    }
}
