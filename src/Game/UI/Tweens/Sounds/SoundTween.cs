using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.OrvatTween.Impl.Sound;

/// <summary>A step that plays a sound.</summary>
public sealed class SoundTween : FrameworkObject<ISound>, ITween
{
    private readonly ISoundData? _soundData;
    private readonly IDelayData _delayData;

    [Inject] private ISound? _sound = null;

    private Action? _onComplete;
    private GameTimer? _timer;

    public SoundTween(ISoundData? soundData, IDelayData delayData)
    {
        (_soundData, _delayData) = (soundData, delayData);
        Inject();
    }

    public bool IsDependent => _delayData.IsDependent;

    public float Play(float rootDuration)
    {
        var delay = _delayData.GetValue(rootDuration);
        Stop();
        if (delay > 0)
            _timer = GameTimer.After(delay, PlaySound);
        else
            PlaySound();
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
        _timer?.Dispose();
        _timer = null;
    }

    public void Pause() => _timer?.IsPaused = true;

    public void Resume() => _timer?.IsPaused = false;

    private void PlaySound()
    {
        if (_sound is null)
            Log.Error("Sound module not found!");
        else
            _sound.PlaySound(_soundData);
        var completed = _onComplete;
        _onComplete = null;
        completed?.Invoke();
    }
}
