namespace Engine;

/// <summary>One living particle, in the world or, where they move with their emitter, in its coordinates.</summary>
public record struct Particle
{
    public Vector2 Position { get; set; }

    public Vector2 Velocity { get; set; }

    /// <summary>Degrees.</summary>
    public float Angle { get; set; }

    public float Spin { get; set; }

    public float StartSize { get; set; }

    public Color StartColor { get; set; }

    public float Age { get; set; }

    public float Lifetime { get; set; }

    public int Picture { get; set; }

    public readonly float AgeShare => Age / Lifetime;
}
