/*
 * Adds reverberation to both channels in place. Each channel's copy without low tones runs through
 * six echo loops side by side, whose sum then passes three scattering loops one after another; the
 * result is added to the dry sound. The right channel's loops are all 23 samples longer, so the
 * two sides differ.
 */
namespace ContentBuilder.Sounds;

/// <summary>The walls around the players: so many echoes that none is heard by itself.</summary>
internal sealed class Room : SoundEffect
{
    private const int RightLag = 23;
    private const float Damping = 0.35f;

    /// <summary>Low tones would hum between the walls.</summary>
    private const float LowestReflected = 260;

    private static readonly int[] Walls = [1116, 1188, 1277, 1356, 1422, 1491];
    private static readonly int[] Corners = [556, 441, 341];

    /// <summary>Until it is quiet again.</summary>
    public float Seconds { get; set; } = 1.2f;

    public float Volume { get; set; } = 0.2f;

    public override float Tail => Seconds;

    public override void Apply(float[] left, float[] right)
    {
        Apply(left, 0);
        Apply(right, RightLag);
    }

    private void Apply(float[] samples, int lag)
    {
        var room = new float[samples.Length];
        // A copy, so that the highpass leaves the dry sound untouched.
        var reflected = samples.ToArray();
        Filter.Apply(reflected, new Glide(LowestReflected, LowestReflected), isHighpass: true);
        foreach (var wall in Walls)
            Reflect(reflected, room, wall + lag);
        foreach (var corner in Corners)
            Scatter(room, corner + lag);
        for (var i = 0; i < samples.Length; i++)
            samples[i] += room[i] * Volume;
    }

    private void Reflect(float[] samples, float[] room, int length)
    {
        var way = new float[length];
        // The share kept per round makes the echo fall to a thousandth after Seconds: 1116 samples
        // at 1.2 seconds keep about 0.864.
        var share = MathF.Pow(0.001f, length / (float)SoundRenderer.SampleRate / Seconds);
        // However long it rings, the room is as loud.
        var volume = MathF.Sqrt((1 - share * share) / Walls.Length);
        var dull = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            // Read before it is overwritten below, the slot holds what went in exactly length
            // samples ago.
            var back = way[i % length];
            room[i] += back * volume;
            // Averaging with the former value takes more from high tones each round, so they die
            // away sooner.
            dull = back * (1 - Damping) + dull * Damping;
            way[i % length] = samples[i] + dull * share;
        }
    }

    private static void Scatter(float[] room, int length)
    {
        var way = new float[length];
        for (var i = 0; i < room.Length; i++)
        {
            // A single 1 comes out as -1 at once, then 1, 0.5, 0.25 and so on, each length samples
            // apart.
            var back = way[i % length];
            way[i % length] = room[i] + back * 0.5f;
            room[i] = back - room[i];
        }
    }
}
