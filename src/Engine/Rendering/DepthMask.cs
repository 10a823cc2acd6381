using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Hides what is sorted after it and lies as deep as it or deeper, without being seen itself: a chip comes into view as it moves before
/// the mask. The shape is a picture's opaque part, or a plain rectangle.
/// </summary>
public sealed class DepthMask : Renderer
{
    private readonly Mesh _shape = new();
    private Sprite? _shapeOf;
    private Vector2 _shapeSize;

    [Authored]
    public Sprite? Sprite { get; set; }

    /// <summary>The rectangle's size in units, where there is no picture.</summary>
    [Authored]
    public Vector2 Size { get; set; } = Vector2.One;

    public override Rect Bounds
    {
        get
        {
            if (_shape.Vertices.Count == 0 || _shapeOf != Sprite || _shapeSize != Size)
                Build();
            return _shape.AreaIn(Transform.World);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        if (Bounds.Overlaps(list.View))
            list.AddHiding(this, Sprite?.Texture, CollectionsMarshal.AsSpan(_shape.Vertices), CollectionsMarshal.AsSpan(_shape.Triangles), Transform.World);
    }

    private void Build()
    {
        (_shapeOf, _shapeSize) = (Sprite, Size);
        _shape.Clear();
        if (Sprite is null)
        {
            _shape.AddQuad(new Rect(-Size / 2, Size), default, Color.White);
            return;
        }
        var scale = 1 / Sprite.PixelsPerUnit;
        _shape.AddQuad(new Rect(Sprite.PixelRect.Min * scale, Sprite.PixelRect.Size * scale), Sprite.TextureRect, Color.White);
    }
}
