using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Sound.Impl;

/// <inheritdoc cref="IMusicData"/>
public sealed class MusicData : DataAsset, IGuidMusicData
{
    [Authored] private EventReference _eventReference = default;
    [Authored] private bool _destroyMusic = false;
    [Authored] private bool _fade = false;
    [Authored] private float _fadePoint = 0;
    [Authored] private float _time = 0;
    [Authored] private float _finalVolume = 1;
    [Authored] private int _priority = 0;
    [Authored] private float _currentVolume = 0;
    [Authored] private string _effect = "";
    [Authored] private float _startEffect = 0;
    [Authored] private float _endEffect = 0;
    [Authored] private float _timeEffectfect = 0;
    [Authored] private bool _forceEffect = false;

    public Guid Guid => _eventReference.Guid;

    public string Music => Guid.ToString();

    public bool DestroyMusic => _destroyMusic;

    public bool Fade => _fade;

    public float FadePoint => _fadePoint;

    public float Time => _time;

    public float CurrentVolume => _currentVolume;

    public float FinalVolume => _finalVolume;

    public string Effect => _effect;

    public float StartEffect => _startEffect;

    public float EndEffect => _endEffect;

    public float TimeEffect => _timeEffectfect;

    public int Priority => _priority;

    public bool ForceEffect => _forceEffect;

    public override string ToString() => $"{Id}({_eventReference.AssetId})";
}
