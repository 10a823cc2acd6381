namespace ContentBuilder.Sounds;

/// <summary>Repeats everything, softer and duller each time, and a little later on the right, as a room does.</summary>
internal sealed class Echo : SoundEffect
{
    private const float RightLag = 0.011f;
    private const float Damping = 0.6f;

    public float Delay { get; set; } = 0.2f;

    /// <summary>How much of each repetition is repeated again, below 1.</summary>
    public float Feedback { get; set; } = 0.3f;

    public float Volume { get; set; } = 0.3f;

    /// <summary>Until the repetitions cannot be heard.</summary>
    public override float Tail => Delay * (1 + (Feedback <= 0 ? 0 : MathF.Ceiling(MathF.Log(0.01f) / MathF.Log(Math.Min(Feedback, 0.95f)))));

    public override void Apply(float[] left, float[] right)
    {
        Apply(left, Delay);
        Apply(right, Delay + RightLag);
    }

    private void Apply(float[] samples, float delay)
    {
        var lag = Math.Max(1, (int)(delay * SoundRenderer.SampleRate));
        var echoes = new float[samples.Length];
        var dull = 0f;
        for (var i = lag; i < samples.Length; i++)
        {
            dull += (samples[i - lag] + echoes[i - lag] * Math.Min(Feedback, 0.95f) - dull) * Damping;
            echoes[i] = dull;
        }
        for (var i = 0; i < samples.Length; i++)
            samples[i] += echoes[i] * Volume;
    }
}
