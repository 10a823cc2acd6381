/*
 * Filters samples in place, carrying two state values from sample to sample, while the corner
 * follows a Glide over the length of the span.
 */
namespace ContentBuilder.Sounds;

/// <summary>A filter of two poles whose corner may move while it works.</summary>
internal static class Filter
{
    private const int StepsBetweenChanges = 32;
    private const float Damping = 1.414f;

    public static void Apply(Span<float> samples, Glide corner, bool isHighpass)
    {
        float first = 0, second = 0, g = 0, a = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            // Tangent and power are costly, so the factors are renewed only every 32 samples;
            // index 0 sets them before their first use.
            if (i % StepsBetweenChanges == 0)
            {
                // The tangent grows without bound towards half the sample rate, so the corner
                // stops at 19845 Hz.
                var frequency = Math.Min(corner.At((float)i / samples.Length), SoundRenderer.SampleRate * 0.45f);
                g = MathF.Tan(MathF.PI * frequency / SoundRenderer.SampleRate);
                a = 1 / (1 + g * (g + Damping));
            }
            var rest = samples[i] - second;
            var band = a * (first + g * rest);
            var low = second + g * band;
            first = 2 * band - first;
            second = 2 * low - second;
            samples[i] = isHighpass ? samples[i] - Damping * band - low : low;
        }
    }
}
