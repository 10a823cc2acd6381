namespace Engine;

/// <summary>A rectangle about its object, or the object's own where it has one and no size is set.</summary>
public sealed class BoxCollider : Collider
{
    [Authored]
    public Vector2 Offset { get; set; }

    [Authored]
    public Vector2 Size { get; set; }

    protected override bool ContainsLocal(Vector2 point)
    {
        if (Size == Vector2.Zero && Transform is RectTransform rect)
            return rect.Rect.Contains(point - Offset);
        return new Rect(Offset - Size / 2, Size).Contains(point);
    }
}
