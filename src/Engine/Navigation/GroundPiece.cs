namespace Engine.Navigation;

/// <summary>What a piece covers of the world, for whoever can't ask its object.</summary>
internal sealed record GroundShape(Vector2[] Corners, float Width, bool IsObstacle);

/// <summary>A piece of the <see cref="Ground"/>, there while its object is active. It lies where its object was when it came.</summary>
public sealed class GroundPiece : Component
{
    /// <summary>Around the piece, or along it if it has a width; relative to the object.</summary>
    [Authored]
    public Vector2[] Corners { get; set; } = [];

    /// <summary>That of a path; 0 for an area.</summary>
    [Authored]
    public float Width { get; set; }

    /// <summary>Nobody walks here, whatever else lies below.</summary>
    [Authored]
    public bool IsObstacle { get; set; }

    internal GroundShape Shape =>
        new([.. Corners.Select(corner => Transform.LocalToWorld(new Vector3(corner, 0))).Select(corner => new Vector2(corner.X, corner.Y))], Width, IsObstacle);

    protected override void OnEnable() => Ground.Add(this);

    protected override void OnDisable() => Ground.Remove(this);
}
