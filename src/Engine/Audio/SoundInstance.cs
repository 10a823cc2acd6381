namespace Engine;

/// <summary>One sound event in play, from its creation until it was released and is silent.</summary>
public sealed class SoundInstance
{
    private static readonly SoundEvent Plain = new();

    private readonly SoundEvent _event;
    private readonly IReadOnlyList<SoundEventLayer> _layers;
    private readonly List<PlayingSound> _playing = [];
    private readonly Dictionary<string, float> _parameters = [];
    private Vector2? _place;
    private float _volume = 1;
    private float _presence = 1;
    private bool _isReleased;
    private bool _isPaused;

    public SoundInstance(Sound sound)
    {
        _event = Plain;
        _layers = [new SoundEventLayer { Sounds = [sound] }];
    }

    public SoundInstance(SoundEvent sounds)
    {
        _event = sounds;
        _layers = sounds.Layers;
    }

    /// <summary>True from the start to the end, also while it is paused.</summary>
    public bool IsPlaying
    {
        get
        {
            foreach (var sound in _playing)
                if (!sound.IsOver)
                    return true;
            return false;
        }
    }

    /// <summary>A released one may still be heard, and is done with when it ends.</summary>
    public bool IsValid => !_isReleased || IsPlaying;

    public bool IsPaused
    {
        get => _isPaused;
        set
        {
            _isPaused = value;
            foreach (var sound in _playing)
                sound.IsPaused = value;
        }
    }

    /// <summary>How far into its first sound it is.</summary>
    public float Time => _playing.Count > 0 ? _playing[0].Time : 0;

    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            ApplyVolume();
        }
    }

    /// <summary>What the volume is multiplied by while it makes room for something else.</summary>
    public float Presence
    {
        get => _presence;
        set
        {
            if (_presence == value)
                return;
            _presence = value;
            ApplyVolume();
        }
    }

    /// <summary>By how many decibels music steps back while this is heard.</summary>
    public float MusicStepsBack => _event.MusicStepsBack;

    /// <summary>By how many decibels effects step back that come in its first second.</summary>
    public float EffectsStepBack => _event.EffectsStepBack;

    /// <summary>How loud it is where the listener stands.</summary>
    public float HeardVolume => _volume * _presence * Nearness() * Audio.Volume;

    public void Start()
    {
        if (IsPlaying || _isReleased)
            return;
        _isPaused = false;
        _playing.Clear();
        foreach (var layer in _layers)
        {
            var sound = layer.NextSound();
            _playing.Add(Audio.Play(
                sound, VolumeOf(layer), sound is { IsLooped: true }, pace: layer.NextPace(), from: _event.GoesOn ? _event.StoppedAt : 0, delay: layer.Delay));
        }
        if (_place is not null && _event.Reach > 0)
            Audio.Follow(this);
    }

    public void Stop(bool fades)
    {
        if (_playing.Count > 0)
            _event.StoppedAt = Time;
        foreach (var sound in _playing)
            sound.Stop(fades ? _event.FadeSeconds : 0);
    }

    /// <summary>It is not started again: when it ends, it is gone.</summary>
    public void Release() => _isReleased = true;

    /// <summary>Lets it sound from where the source is now.</summary>
    public void PlaceAt(Transform source)
    {
        _place = new Vector2(source.Position.X, source.Position.Y);
        ApplyVolume();
    }

    /// <summary>0 until it is set.</summary>
    public float GetParameter(string name) => _parameters.GetValueOrDefault(name);

    public void SetParameter(string name, float value)
    {
        _parameters[name] = value;
        ApplyVolume();
    }

    internal void ApplyVolume()
    {
        for (var i = 0; i < _playing.Count; i++)
            if (!_playing[i].IsStopping)
                _playing[i].Volume = VolumeOf(_layers[i]);
    }

    private float VolumeOf(SoundEventLayer layer)
    {
        var share = layer.Parameter.Length > 0 ? layer.VolumeCurve.At(GetParameter(layer.Parameter)) : 1;
        return _volume * _presence * layer.Volume * share * Nearness();
    }

    private float Nearness()
    {
        if (_place is not { } place || _event.Reach <= 0 || Camera.Main is not { } listener)
            return 1;
        var ear = listener.Transform.Position;
        return Math.Clamp(1 - Vector2.Distance(place, new Vector2(ear.X, ear.Y)) / _event.Reach, 0, 1);
    }
}
