namespace Engine;

/// <summary>A sound that was started. It ends by itself, by <see cref="Stop"/>, or, if it is looped, only so.</summary>
public sealed class PlayingSound
{
    private readonly float _pace = 1;
    private IAudioVoice? _voice;
    private float _delay;
    private Action? _ended;
    private float _volume;
    private float _fadeFrom;
    private float _fadeSeconds;
    private float _fadeTime;
    private bool _isPaused;
    private bool _endsWithFade;

    internal PlayingSound(Sound sound, bool isLooped, float volume, float pace, float from, float delay)
    {
        Sound = sound;
        IsLooped = isLooped;
        _volume = FinalVolume = volume;
        _pace = pace;
        Time = from;
        _delay = delay;
        if (delay <= 0)
            Start();
    }

    private PlayingSound() => IsOver = true;

    /// <summary>Raised once, whatever ended the sound; at once for a handler that comes later.</summary>
    public event Action Ended
    {
        add
        {
            if (IsOver)
                value();
            else
                _ended += value;
        }
        remove => _ended -= value;
    }

    /// <summary>None where there was nothing to play.</summary>
    public Sound? Sound { get; }

    public bool IsLooped { get; }

    public bool IsOver { get; private set; }

    /// <summary>How far into the sound it is, over all loops.</summary>
    public float Time { get; private set; }

    /// <summary>From 0 to 1. Setting it ends a fade, but not one that leads to the end.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            FinalVolume = value;
            _fadeSeconds = 0;
            SetVolume(value);
        }
    }

    /// <summary>Where a running fade leads.</summary>
    public float FinalVolume { get; private set; }

    /// <summary>True while it fades to its end.</summary>
    public bool IsStopping => _endsWithFade && !IsOver;

    public bool IsPaused
    {
        get => _isPaused;
        set
        {
            if (_isPaused == value || IsOver)
                return;
            _isPaused = value;
            _voice?.SetPaused(value);
        }
    }

    /// <summary>Moves the volume evenly; a new fade takes over from a running one.</summary>
    public void FadeTo(float volume, float seconds)
    {
        if (_endsWithFade)
            return;
        StartFade(volume, seconds);
    }

    /// <summary>Ends the sound, after a fade if asked for. A paused one ends at once.</summary>
    public void Stop(float fadeSeconds = 0)
    {
        if (IsOver)
            return;
        if (fadeSeconds <= 0 || _isPaused || _delay > 0)
        {
            Silence();
            End();
            return;
        }
        _endsWithFade = true;
        StartFade(0, fadeSeconds);
    }

    internal static PlayingSound Over() => new();

    internal void Silence() => _voice?.Stop();

    /// <summary>The device has changed, which knows nothing of this sound yet.</summary>
    internal void GoOnWithDevice()
    {
        if (IsOver || _voice is null)
            return;
        _voice.Stop();
        Start();
        if (_isPaused)
            _voice.SetPaused(true);
    }

    internal void ApplyVolume() => _voice?.SetVolume(_volume * Audio.Volume);

    internal void Advance(float seconds)
    {
        if (_isPaused || IsOver)
            return;
        if (_delay > 0)
        {
            _delay -= seconds;
            if (_delay > 0)
                return;
            Start();
        }
        Time += seconds * _pace;
        if (_fadeSeconds > 0)
            Fade(seconds);
        if (!IsOver && !IsLooped && Time >= Sound!.Seconds)
        {
            _voice!.Release();
            End();
        }
    }

    private void Start() => _voice = Audio.Device.Start(Sound!, _volume * Audio.Volume, IsLooped, _pace, Time);

    private void StartFade(float volume, float seconds)
    {
        if (seconds <= 0)
        {
            Volume = volume;
            return;
        }
        FinalVolume = volume;
        (_fadeFrom, _fadeSeconds, _fadeTime) = (_volume, seconds, 0);
    }

    private void Fade(float seconds)
    {
        _fadeTime += seconds;
        var share = Math.Min(1, _fadeTime / _fadeSeconds);
        SetVolume(_fadeFrom + (FinalVolume - _fadeFrom) * share);
        if (share < 1)
            return;
        _fadeSeconds = 0;
        if (!_endsWithFade)
            return;
        Silence();
        End();
    }

    private void SetVolume(float volume)
    {
        _volume = volume;
        ApplyVolume();
    }

    private void End()
    {
        IsOver = true;
        var ended = _ended;
        _ended = null;
        try
        {
            ended?.Invoke();
        }
        catch (Exception exception)
        {
            // A handler's fault must not keep the other sounds from ending.
            Log.Exception(exception);
        }
    }
}
