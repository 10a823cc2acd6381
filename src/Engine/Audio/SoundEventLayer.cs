namespace Engine;

/// <summary>A voice of an event: one sound, or several that take turns so that none wears out.</summary>
public sealed class SoundEventLayer
{
    private const float SecondsToForget = 1;

    private int _lastSound = -1;
    private int _lastStep = -1;
    private double _lastTime;

    public List<Sound> Sounds { get; set; } = [];

    public float Volume { get; set; } = 1;

    /// <summary>Seconds after the event began.</summary>
    public float Delay { get; set; }

    /// <summary>How much higher than they were made the sounds are played. With several numbers each play takes the next, and after a pause the first.</summary>
    public List<float> Semitones { get; set; } = [];

    /// <summary>The parameter that <see cref="VolumeCurve"/> follows, if any.</summary>
    public string Parameter { get; set; } = "";

    public Curve VolumeCurve { get; set; } = Curve.Linear;

    /// <summary>Any but the one before.</summary>
    internal Sound? NextSound()
    {
        if (Sounds.Count < 2)
            return Sounds.FirstOrDefault();
        var next = Randomness.Looks.Next(_lastSound < 0 ? Sounds.Count : Sounds.Count - 1);
        _lastSound = _lastSound >= 0 && next >= _lastSound ? next + 1 : next;
        return Sounds[_lastSound];
    }

    /// <summary>How fast the next sound is played, which makes it higher.</summary>
    internal float NextPace()
    {
        if (Semitones.Count == 0)
            return 1;
        var now = GameTime.Unscaled.Now;
        _lastStep = now - _lastTime > SecondsToForget ? 0 : Math.Min(_lastStep + 1, Semitones.Count - 1);
        _lastTime = now;
        return MathF.Pow(2, Semitones[_lastStep] / 12);
    }
}
