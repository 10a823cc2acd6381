/*
 * Plays one sound as a step of a tween, at once or after a delay counted down on the frame loop.
 * Play asks the delay data how long to wait; zero or less goes straight to PlaySound, anything
 * more goes through CountDown. Completion is reported when the sound is started, not when it has
 * been heard to its end.
 */
using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.OrvatTween.Impl.Sound;

/// <summary>A step that plays a sound.</summary>
public sealed class SoundTween : FrameworkObject<ISound>, ITween
{
    private readonly ISoundData? _soundData;
    private readonly IDelayData _delayData;

    [Inject] private ISound? _sound = null;

    private Action? _onComplete;
    private IDisposable? _subscription;
    private bool _isPaused;

    public SoundTween(ISoundData? soundData, IDelayData delayData)
    {
        (_soundData, _delayData) = (soundData, delayData);
        Inject();
    }

    public bool IsDependent => _delayData.IsDependent;

    public float Play(float rootDuration)
    {
        var delay = _delayData.GetValue(rootDuration);
        if (delay > 0)
            CountDown(delay);
        else
            PlaySound();
        // With a rootDuration of 2 and a delay of 0.5 this gives 2 if dependent, otherwise 2.5.
        return IsDependent ? rootDuration : rootDuration + delay;
    }

    public void Play() => Play(0);

    public void OnComplete(Action handler) => _onComplete += handler;

    public void GoToEnd()
    {
    }

    /// <summary>A sound that is heard already goes on.</summary>
    public void Stop()
    {
        _subscription?.Dispose();
        _subscription = null;
    }

    /// <summary>
    /// Holds only the countdown. Stop leaves the flag set, so a later delayed Play waits for
    /// Resume.
    /// </summary>
    public void Pause() => _isPaused = true;

    public void Resume() => _isPaused = false;

    private void CountDown(float seconds)
    {
        Stop();
        _subscription = FrameLoop.Subscribe(FramePhase.Update, () =>
        {
            if (_isPaused)
                return;
            seconds -= GameTime.Delta;
            if (seconds > 0)
                return;
            // Unsubscribes first: a completion handler may start a new countdown, which a later
            // Stop would end.
            Stop();
            PlaySound();
        });
    }

    private void PlaySound()
    {
        if (_sound is null)
            Log.Error("Sound module not found!");
        else
            _sound.PlaySound(_soundData);
        var completed = _onComplete;
        // Emptied before the call, so that handlers run once and those added meanwhile are kept
        // for the next time.
        _onComplete = null;
        completed?.Invoke();
    }
}
