namespace Engine;

/// <summary>Where particles begin and which way they fly.</summary>
public enum EmitterShape
{
    /// <summary>From the middle, in any direction within <see cref="Particles.Spread"/> around upwards.</summary>
    Point,

    /// <summary>From anywhere in a circle, away from its middle.</summary>
    Circle,

    /// <summary>From the circle's edge, away from its middle.</summary>
    Ring,

    /// <summary>From anywhere in a rectangle, in directions as from a point.</summary>
    Box,
}
