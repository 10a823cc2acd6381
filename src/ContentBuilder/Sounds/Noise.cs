/*
 * Fills a layer with random values from -1 to 1, starting anew from Seed at each call and ignoring
 * the note.
 */
namespace ContentBuilder.Sounds;

internal sealed class Noise : SoundLayer
{
    public ulong Seed { get; set; } = 1;

    public override void Fill(Span<float> samples, float? note)
    {
        var random = new RandomSource(Seed);
        foreach (ref var sample in samples)
            sample = random.Range(-1f, 1f);
    }
}
