namespace Engine;

/// <summary>A generator whose whole state is one readable number, so that a run can be stored and repeated.</summary>
public sealed class RandomSource(ulong seed)
{
    public ulong State { get; set; } = seed;

    /// <summary>A whole number from 0 up to, but without, <paramref name="below"/>.</summary>
    public int Next(int below) => Range(0, below);

    /// <summary>A whole number from <paramref name="from"/> up to, but without, <paramref name="below"/>; <paramref name="from"/> when there is none.</summary>
    public int Range(int from, int below)
    {
        if (below <= from)
            return from;
        var span = (ulong)((long)below - from);
        return (int)(from + (long)((NextBits() >> 32) * span >> 32));
    }

    /// <summary>A number between the two bounds; both can occur.</summary>
    public float Range(float from, float to) => from + (to - from) * ((NextBits() >> 40) / (float)0xFFFFFF);

    public float NextFloat() => Range(0f, 1f);

    public void Shuffle<T>(IList<T> items)
    {
        for (var last = items.Count - 1; last > 0; last--)
        {
            var other = Next(last + 1);
            (items[last], items[other]) = (items[other], items[last]);
        }
    }

    private ulong NextBits()
    {
        State += 0x9E3779B97F4A7C15;
        var bits = State;
        bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
        return bits ^ bits >> 31;
    }
}
