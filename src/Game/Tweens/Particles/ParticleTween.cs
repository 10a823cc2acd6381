/*
 * Plays particles under a target as one tween step: an optional delay, then the particles for a
 * set time, then the completion handlers. Both waits run through CountDown, which holds the single
 * frame subscription, and that subscription also tells Pause and Resume whether the step is
 * running.
 */
namespace Orvat.Framework.OrvatTween.Impl.Particles;

/// <summary>A step that shows particles below its target for a while.</summary>
public sealed class ParticleTween(Transform target, Engine.Particles? template, IDurationData durationData, bool isDependent) : ITween
{
    private IDisposable? _subscription;
    private Engine.Particles? _instance;
    private Action? _onComplete;
    private bool _isPaused;

    public bool IsDependent => isDependent;

    public float Play(float rootDuration)
    {
        var (seconds, delay) = durationData.GetValue(rootDuration);
        if (delay > 0)
            CountDown(delay, () => Show(seconds));
        else
            Show(seconds);
        // An independent step reports its whole length: a delay of 0.5 and 2 seconds of particles
        // give 2.5. A dependent one returns the root's duration unchanged.
        return isDependent ? rootDuration : delay + seconds;
    }

    public void Play() => Play(0);

    public void OnComplete(Action handler) => _onComplete += handler;

    public void GoToEnd() => Stop();

    /// <summary>
    /// Ends the step without calling the completion handlers; only a countdown that runs out in
    /// Show does that.
    /// </summary>
    public void Stop()
    {
        _subscription?.Dispose();
        _subscription = null;
        if (_instance.Exists())
            _instance.SceneObject.Destroy();
        _instance = null;
    }

    public void Pause()
    {
        if (_subscription is null)
            return;
        _isPaused = true;
        _instance?.Pause();
    }

    public void Resume()
    {
        if (_subscription is null)
            return;
        _isPaused = false;
        if (_instance is { IsPaused: true })
            _instance.Play();
    }

    private void Show(float seconds)
    {
        if (template is null)
            Log.Error($"The particle step for {target.SceneObject.Name} has no particles");
        else
            _instance = template.Create(target.SceneObject);
        _instance?.Play();
        // Runs even without a template, so that a step with nothing to show still completes in its
        // time.
        CountDown(seconds, () =>
        {
            Stop();
            var completed = _onComplete;
            // Cleared before the call, so a handler may register anew or play the step again
            // without being lost.
            _onComplete = null;
            completed?.Invoke();
        });
    }

    private void CountDown(float seconds, Action next)
    {
        _subscription?.Dispose();
        _subscription = FrameLoop.Subscribe(FramePhase.Update, () =>
        {
            if (_isPaused)
                return;
            // With 0.25 seconds and frames of 0.1, next runs in the third frame. Even 0 seconds
            // wait for the next unpaused update.
            seconds -= GameTime.Delta;
            if (seconds > 0)
                return;
            _subscription?.Dispose();
            // Cleared before next, which may start another countdown, as the delay does through
            // Show; clearing afterwards would lose that new subscription.
            _subscription = null;
            next();
        });
    }
}
