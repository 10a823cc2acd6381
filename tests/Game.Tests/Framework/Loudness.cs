using Raylib_cs;

namespace Game.Tests.Framework;

/// <summary>Measures rendered sounds as ears do, after ITU-R BS.1770.</summary>
internal static class Loudness
{
    private const int SampleRate = 44100;
    private const int Window = SampleRate * 2 / 5;
    private const int Channels = 2;

    /// <summary>The highest peak, and the loudest 0.4 seconds, of sounds that begin together.</summary>
    public static (float Peak, float Loudness) Measure(IEnumerable<(string File, float Volume, float Pace)> voices)
    {
        var mix = new List<float>();
        foreach (var (file, volume, pace) in voices)
            Add(mix, file, volume, pace);
        var peak = mix.Max(MathF.Abs);
        return (Decibels(peak * peak), LoudestWindow(mix));
    }

    private static unsafe void Add(List<float> mix, string file, float volume, float pace)
    {
        var wave = Raylib.LoadWave(file);
        var samples = Raylib.LoadWaveSamples(wave);
        var frames = (int)(wave.SampleCount / pace);
        while (mix.Count < frames * Channels)
            mix.Add(0);
        for (var i = 0; i < frames * Channels; i++)
            mix[i] += samples[(int)(i / Channels * pace) * Channels + i % Channels] * volume;
        Raylib.UnloadWaveSamples(samples);
        Raylib.UnloadWave(wave);
    }

    private static float LoudestWindow(List<float> mix)
    {
        var power = new double[Math.Max(Window, mix.Count / Channels) + 1];
        for (var channel = 0; channel < Channels; channel++)
        {
            // The head's lift of high tones, and the ear's deafness for low ones.
            var head = new Filter(1.5308412300503478, -2.6509799951547297, 1.1690790799215869, -1.6636551132560204, 0.7125954280732254);
            var ear = new Filter(1, -2, 1, -1.9891696736297957, 0.9891990357870394);
            for (var i = 0; i < power.Length - 1; i++)
            {
                var heard = ear.Next(head.Next(i * Channels < mix.Count ? mix[i * Channels + channel] : 0));
                power[i + 1] += heard * heard;
            }
        }
        for (var i = 1; i < power.Length; i++)
            power[i] += power[i - 1];
        var loudest = 0d;
        for (var i = Window; i < power.Length; i += Window / 4)
            loudest = Math.Max(loudest, power[i] - power[i - Window]);
        return Decibels((float)(loudest / Window)) - 0.691f;
    }

    private static float Decibels(float power) => 10 * MathF.Log10(power);

    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double _first;
        private double _second;

        public double Next(double sample)
        {
            var result = b0 * sample + _first;
            _first = b1 * sample - a1 * result + _second;
            _second = b2 * sample - a2 * result;
            return result;
        }
    }
}
