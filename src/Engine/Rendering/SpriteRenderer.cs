using System.Runtime.InteropServices;
using Engine.UI;

namespace Engine;

/// <summary>A picture in the world.</summary>
public sealed class SpriteRenderer : Renderer
{
    private readonly Vertex[] _corners = new Vertex[4];
    private Mesh? _patches;
    private Sprite? _sprite;
    private Color _color = Color.White;
    private bool _isFlippedX;
    private bool _isFlippedY;
    private SpriteDrawMode _drawMode;
    private Vector2 _size = Vector2.One;
    private int _placedAt = -1;
    private Rect _bounds;

    [Authored]
    public Sprite? Sprite
    {
        get => _sprite;
        set => Change(ref _sprite, value);
    }

    [Authored]
    public Color Color
    {
        get => _color;
        set => Change(ref _color, value);
    }

    [Authored]
    public bool IsFlippedX
    {
        get => _isFlippedX;
        set => Change(ref _isFlippedX, value);
    }

    [Authored]
    public bool IsFlippedY
    {
        get => _isFlippedY;
        set => Change(ref _isFlippedY, value);
    }

    [Authored]
    public SpriteDrawMode DrawMode
    {
        get => _drawMode;
        set => Change(ref _drawMode, value);
    }

    /// <summary>Width and height in units, whatever the picture's size, for the modes that stretch or repeat.</summary>
    [Authored]
    public Vector2 Size
    {
        get => _drawMode == SpriteDrawMode.Simple && _sprite is not null ? _sprite.Size / _sprite.PixelsPerUnit : _size;
        set => Change(ref _size, value);
    }

    public override Rect Bounds
    {
        get
        {
            Place();
            return _bounds;
        }
    }

    protected internal override void Draw(DrawList list)
    {
        if (_sprite is null || _color.A <= 0)
            return;
        Place();
        if (!_bounds.Overlaps(list.View))
            return;
        if (_patches is null)
            _corners.CopyTo(list.AddQuad(this, _sprite.Texture));
        else
            list.Add(
                this,
                _sprite.Texture,
                CollectionsMarshal.AsSpan(_patches.Vertices),
                CollectionsMarshal.AsSpan(_patches.Triangles),
                Transform.World,
                Color.White,
                Material);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _placedAt = -1;
    }

    /// <summary>Works out the corners in the world; they hold until the sprite or its transform changes.</summary>
    private void Place()
    {
        ref readonly var world = ref Transform.World;
        if (_placedAt == Transform.Version || _sprite is null)
            return;
        _placedAt = Transform.Version;
        var scale = 1 / _sprite.PixelsPerUnit;
        var pixels = _sprite.PixelRect;
        var local = new Rect(pixels.Min * scale, pixels.Size * scale);
        if (_drawMode == SpriteDrawMode.Simple)
            _patches = null;
        else
            local = FillPatches(scale);

        var texture = _sprite.TextureRect;
        var (left, right) = _isFlippedX ? (texture.X + texture.Width, texture.X) : (texture.X, texture.X + texture.Width);
        var (top, bottom) = _isFlippedY ? (texture.Y + texture.Height, texture.Y) : (texture.Y, texture.Y + texture.Height);
        if (_isFlippedX)
            local = local with { X = -local.X - local.Width };
        if (_isFlippedY)
            local = local with { Y = -local.Y - local.Height };

        var rgba = _color.ToRgba();
        var corner = Vector3.Transform(new Vector3(local.X, local.Y, 0), world);
        var along = new Vector3(world.M11, world.M12, world.M13) * local.Width;
        var up = new Vector3(world.M21, world.M22, world.M23) * local.Height;
        _corners[0] = new Vertex(corner, new Vector2(left, bottom), rgba);
        _corners[1] = new Vertex(corner + up, new Vector2(left, top), rgba);
        _corners[2] = new Vertex(corner + up + along, new Vector2(right, top), rgba);
        _corners[3] = new Vertex(corner + along, new Vector2(right, bottom), rgba);
        var min = Vector3.Min(Vector3.Min(corner, corner + up), Vector3.Min(corner + along, corner + up + along));
        var max = Vector3.Max(Vector3.Max(corner, corner + up), Vector3.Max(corner + along, corner + up + along));
        _bounds = new Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    private Rect FillPatches(float scale)
    {
        _patches ??= new Mesh();
        _patches.Clear();
        var pixels = _size / scale;
        var area = new Rect(-_sprite!.Pivot * pixels, pixels);
        var filling = new ImageFilling(_patches, _color, FillMethod.None, 1, false, area);
        ImagePatches.Fill(filling, _sprite, area, _drawMode == SpriteDrawMode.Tiled ? ImageType.Tiled : ImageType.Sliced, 1);
        var vertices = CollectionsMarshal.AsSpan(_patches.Vertices);
        var direction = new Vector3(_isFlippedX ? -scale : scale, _isFlippedY ? -scale : scale, 1);
        foreach (ref var vertex in vertices)
            vertex.Position *= direction;
        return new Rect(area.Min * scale, area.Size * scale);
    }
}
