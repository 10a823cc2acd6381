namespace Engine.Animation;

/// <summary>A joint of a figure at rest, relative to its parent.</summary>
public sealed class Bone
{
    public string Name { get; set; } = "";

    /// <summary>Empty for a root.</summary>
    public string Parent { get; set; } = "";

    public Vector2 At { get; set; }

    public float Angle { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;
}
