namespace ContentBuilder.Sounds;

internal sealed class Tone : SoundLayer
{
    public Wave Wave { get; set; }

    /// <summary>Left out in an instrument, whose notes give it.</summary>
    public Glide Pitch { get; set; } = new(440, 440);

    /// <summary>What the pitch is multiplied by: partials of a bell, a detuned second string.</summary>
    public float Ratio { get; set; } = 1;

    /// <summary>Swings a second, and how far in semitones.</summary>
    public Vector2 Vibrato { get; set; }

    public override void Fill(Span<float> samples, float? note)
    {
        var phase = 0f;
        var bend = note is { } played ? played / Pitch.From : 1;
        for (var i = 0; i < samples.Length; i++)
        {
            var frequency = Pitch.At((float)i / samples.Length) * bend * Ratio;
            if (Vibrato.Y != 0)
                frequency *= MathF.Pow(2, MathF.Sin(MathF.Tau * Vibrato.X * i / SoundRenderer.SampleRate) * Vibrato.Y / 12);
            var step = frequency / SoundRenderer.SampleRate;
            samples[i] = Wave switch
            {
                Wave.Sine => MathF.Sin(MathF.Tau * phase),
                Wave.Triangle => 1 - 4 * MathF.Abs(phase - 0.5f),
                Wave.Square => (phase < 0.5f ? 1 : -1) + Corner(phase, step) - Corner((phase + 0.5f) % 1, step),
                _ => 2 * phase - 1 - Corner(phase, step),
            };
            phase = (phase + step) % 1;
        }
    }

    /// <summary>Rounds a jump of the wave by as much as a sample can show, or high notes would ring with false tones.</summary>
    private static float Corner(float phase, float step)
    {
        if (phase < step)
            return 2 * (phase / step) - phase / step * (phase / step) - 1;
        if (phase <= 1 - step)
            return 0;
        var before = (phase - 1) / step;
        return before * before + 2 * before + 1;
    }
}
