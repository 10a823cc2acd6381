namespace Orvat.Framework.Sound.Impl;

/// <summary>Lets music step back quickly for the sounds that ask for it, and come back slowly.</summary>
internal sealed class MusicDucking
{
    private const float DecibelsDownASecond = 100;
    private const float DecibelsUpASecond = 20;

    /// <summary>Music that has stepped back so far is silent: what is softer would only be a pause when it comes back.</summary>
    private const float Silence = 30;

    private readonly List<SoundInstance> _foreground = [];
    private float _decibels;

    /// <summary>Whether music makes room for all that there is.</summary>
    public bool IsSilent { get; set; }

    /// <summary>What the volume of music is multiplied by.</summary>
    public float Presence => _decibels < Silence ? MathF.Pow(10, -_decibels / 20) : 0;

    public void MakeRoomFor(SoundInstance sound)
    {
        if (sound.MusicStepsBack > 0)
            _foreground.Add(sound);
    }

    /// <summary>Tells whether anything changed.</summary>
    public bool Advance(float seconds)
    {
        _foreground.RemoveAll(static sound => !sound.IsPlaying);
        var wanted = IsSilent ? Silence : 0f;
        foreach (var sound in _foreground)
            wanted = Math.Max(wanted, sound.MusicStepsBack);
        if (wanted == _decibels)
            return false;
        _decibels = wanted > _decibels
            ? Math.Min(wanted, _decibels + DecibelsDownASecond * seconds)
            : Math.Max(wanted, _decibels - DecibelsUpASecond * seconds);
        return true;
    }
}
