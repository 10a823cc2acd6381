namespace ContentBuilder.Sounds;

/// <summary>
/// One voice with its envelope. It rises for <see cref="Attack"/>, falls to <see cref="Sustain"/> within <see cref="Decay"/>, stays there
/// until <see cref="Length"/> is over and fades for <see cref="Release"/>. All times are seconds.
/// </summary>
internal abstract class SoundLayer : SoundElement
{
    public float Start { get; set; }
    public float Volume { get; set; } = 0.5f;

    /// <summary>From -1 (left) to 1 (right).</summary>
    public float Pan { get; set; }

    public float Attack { get; set; } = 0.004f;
    public float Decay { get; set; }
    public float Sustain { get; set; } = 1;
    public float Length { get; set; }
    public float Release { get; set; } = 0.1f;

    /// <summary>Lets pass what lies below this frequency.</summary>
    public Glide? Lowpass { get; set; }

    /// <summary>Lets pass what lies above this frequency.</summary>
    public Glide? Highpass { get; set; }

    public float SecondsOf(float length) => Math.Max(Attack + Decay, length) + Release;

    public float LoudnessAt(float time, float length)
    {
        var releaseStart = Math.Max(Attack + Decay, length);
        if (time >= releaseStart)
            return Fall((time - releaseStart) / Release) * (Decay > 0 ? Sustain : 1);
        if (time < Attack)
            return time / Attack;
        return Decay > 0 ? Sustain + (1 - Sustain) * Fall((time - Attack) / Decay) : 1;
    }

    /// <summary>Writes the bare voice, without envelope and filters. An instrument gives the note that is played.</summary>
    public abstract void Fill(Span<float> samples, float? note);

    /// <summary>From 1 to 0, fast at first, as struck things ring out.</summary>
    private static float Fall(float share) => share >= 1 ? 0 : (1 - share) * (1 - share) * (1 - share);
}
