namespace Engine.Navigation;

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

    protected override void OnEnable() => Ground.Add(this);

    protected override void OnDisable() => Ground.Remove(this);
}
