namespace Engine.Animation;

/// <summary>A moment of a bone, relative to its rest, and how it comes there from the key before.</summary>
public sealed class BoneKey
{
    public float At { get; set; }

    public Vector2 Move { get; set; }

    public float Turn { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;

    public Ease Ease { get; set; } = Ease.InOutSine;
}
