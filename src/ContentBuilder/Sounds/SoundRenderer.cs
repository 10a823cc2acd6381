/*
 * Turns a description into two channels of samples. Render lists one voice for each free layer and
 * for each layer of each played note, computes them in parallel and mixes them by start and pan.
 * Effects then work on the whole in their given order. A loop is folded only after that, so that
 * the effects' tails reach its beginning too, and the volume limit comes last because folding adds
 * samples up.
 */
namespace ContentBuilder.Sounds;

/// <summary>Computes the samples of a described sound.</summary>
internal static class SoundRenderer
{
    public const int SampleRate = 44100;
    private const float SoftestTouch = 0.7f;

    /// <summary>
    /// Start and Length are in seconds, beats being converted already; Note is null for a layer
    /// outside any instrument.
    /// </summary>
    private sealed record Voice(SoundLayer Layer, float Start, float Length, float? Note, float Volume, float Pan)
    {
        public float End => Start + Layer.SecondsOf(Length);
    }

    public static (float[] Left, float[] Right) Render(SoundDescription sound)
    {
        var voices = new List<Voice>();
        var end = 0f;
        var beat = 60 / sound.Tempo;
        foreach (var layer in sound.Elements.OfType<SoundLayer>())
            voices.Add(new Voice(layer, layer.Start, layer.Length, null, layer.Volume, layer.Pan));
        foreach (var melody in sound.Elements.OfType<Melody>())
        {
            var instrument = sound.Elements.OfType<Instrument>().First(instrument => instrument.Name == melody.Instrument);
            var (notes, lastBeat) = melody.Read();
            // The melody's end counts closing rests, so a loop keeps its full number of beats.
            end = Math.Max(end, lastBeat * beat);
            var hand = new RandomSource((ulong)voices.Count);
            foreach (var (start, length, pitch) in notes)
            {
                // Delay and loudness are drawn once a note, so that all layers of the instrument
                // strike together.
                var delay = hand.Range(0, melody.Looseness);
                var volume = melody.Looseness > 0 ? melody.Volume * hand.Range(SoftestTouch, 1) : melody.Volume;
                foreach (var layer in instrument.Layers)
                    voices.Add(new Voice(
                        layer, start * beat + layer.Start + delay, length * beat, pitch, volume * layer.Volume, Math.Clamp(melody.Pan + layer.Pan, -1, 1)));
            }
        }

        // Nothing is computed until the loop below asks for it. The order is kept because sums of
        // floats depend on it, and the mixing itself runs on one thread, so the channels need no
        // lock.
        var rendered = voices.AsParallel().AsOrdered().Select(voice => (voice, Samples: Render(voice)));
        var lastSound = voices.Count == 0 ? 0 : voices.Max(voice => voice.End);
        var effects = sound.Elements.OfType<SoundEffect>().ToList();
        // Tails are summed because each effect also works on what the one before it left ringing.
        // The extra sample leaves room for rounding in Mix.
        var sampleCount = (int)((Math.Max(end, lastSound) + effects.Sum(effect => effect.Tail)) * SampleRate) + 1;
        var (left, right) = (new float[sampleCount], new float[sampleCount]);
        foreach (var (voice, samples) in rendered)
            Mix(voice, samples, left, right);
        foreach (var effect in effects)
            effect.Apply(left, right);
        // The loop is as long as the melodies; without any, it lasts until the last voice ends.
        if (sound.Loop)
            (left, right) = (Wrap(left, end > 0 ? end : lastSound), Wrap(right, end > 0 ? end : lastSound));
        Finish(left, sound.Volume);
        Finish(right, sound.Volume);
        return (left, right);
    }

    private static float[] Render(Voice voice)
    {
        var layer = voice.Layer;
        var samples = new float[(int)(layer.SecondsOf(voice.Length) * SampleRate)];
        layer.Fill(samples, voice.Note);
        if (layer.Lowpass is { } lowpass)
            Filter.Apply(samples, lowpass, isHighpass: false);
        if (layer.Highpass is { } highpass)
            Filter.Apply(samples, highpass, isHighpass: true);
        // The envelope comes after the filters, so that it alone shapes how the voice begins and
        // fades.
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= layer.LoudnessAt((float)i / SampleRate, voice.Length) * voice.Volume;
        return samples;
    }

    private static void Mix(Voice voice, float[] samples, float[] left, float[] right)
    {
        var first = (int)(voice.Start * SampleRate);
        // Pan -1 to 1 becomes an angle from 0 to 90 degrees, which keeps the power equal: the
        // middle gives 1 on both sides, hard left about 1.414 and 0.
        var angle = (voice.Pan + 1) * MathF.PI / 4;
        var (toLeft, toRight) = (MathF.Cos(angle) * MathF.Sqrt(2), MathF.Sin(angle) * MathF.Sqrt(2));
        for (var i = 0; i < samples.Length; i++)
        {
            left[first + i] += samples[i] * toLeft;
            right[first + i] += samples[i] * toRight;
        }
    }

    private static float[] Wrap(float[] samples, float seconds)
    {
        // At least one sample, or the remainder below would divide by zero.
        var wrapped = new float[Math.Max(1, (int)(seconds * SampleRate))];
        // In a loop of 2 seconds, what sounds from 2 to 3 is added onto 0 to 1.
        for (var i = 0; i < samples.Length; i++)
            wrapped[i % wrapped.Length] += samples[i];
        return wrapped;
    }

    /// <summary>Many voices at once press against the top instead of breaking through it.</summary>
    private static void Finish(float[] samples, float volume)
    {
        // Up to 0.7 samples pass unchanged; above, they bend smoothly towards 1, so that 1.0
        // becomes about 0.93.
        const float knee = 0.7f;
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = samples[i] * volume;
            var size = MathF.Abs(sample);
            samples[i] = size <= knee ? sample : MathF.CopySign(knee + (1 - knee) * MathF.Tanh((size - knee) / (1 - knee)), sample);
        }
    }
}
