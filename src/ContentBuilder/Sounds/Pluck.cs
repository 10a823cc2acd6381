namespace ContentBuilder.Sounds;

/// <summary>A string that is plucked: a burst of noise that runs round and loses its edges each time.</summary>
internal sealed class Pluck : SoundLayer
{
    /// <summary>Seconds until the string is still.</summary>
    public float Ring { get; set; } = 1;

    /// <summary>From 0, a thumb on gut, to 1, a nail on steel.</summary>
    public float Brightness { get; set; } = 0.5f;

    /// <summary>What the pitch is multiplied by.</summary>
    public float Ratio { get; set; } = 1;

    public override void Fill(Span<float> samples, float? note)
    {
        const float shareOfNeighbour = 0.5f;
        var period = SoundRenderer.SampleRate / ((note ?? 440) * Ratio);
        // The mean of two neighbours takes half a sample; what is left of the period is no whole number.
        var length = (int)(period - shareOfNeighbour - 0.1f);
        var rest = period - shareOfNeighbour - length;
        var bend = (1 - rest) / (1 + rest);
        var loss = MathF.Pow(0.001f, period / SoundRenderer.SampleRate / Ring);
        var round = MakeNoise(length);
        float former = 0, bentInput = 0, bentOutput = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = round[i % length];
            samples[i] = sample;
            var mean = loss * (sample * (1 - shareOfNeighbour) + former * shareOfNeighbour);
            former = sample;
            bentOutput = bend * (mean - bentOutput) + bentInput;
            bentInput = mean;
            round[i % length] = bentOutput;
        }
    }

    private float[] MakeNoise(int length)
    {
        var random = new RandomSource((ulong)length);
        var noise = new float[length];
        var soft = 0f;
        // Twice round, so that the filter leaves no step where the noise begins.
        for (var i = 0; i < 2 * length; i++)
        {
            if (i < length)
                noise[i] = random.Range(-1f, 1f);
            soft += (noise[i % length] - soft) * (0.06f + 0.94f * Brightness * Brightness);
            if (i >= length)
                noise[i - length] = soft;
        }
        var mean = noise.Average();
        var loudness = MathF.Sqrt(noise.Average(sample => (sample - mean) * (sample - mean)));
        for (var i = 0; i < length; i++)
            noise[i] = (noise[i] - mean) / loudness * 0.5f;
        return noise;
    }
}
