namespace Engine;

/// <summary>Particles that come all at once.</summary>
public sealed class ParticleBurst
{
    public float At { get; set; }

    public int Count { get; set; } = 10;
}
