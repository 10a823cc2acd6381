namespace Engine;

/// <summary>Letters in the world, sorted among the sprites. The object's position is the middle of the text.</summary>
public sealed class WorldText : Renderer
{
    private const float UnitsPerPixel = 0.01f;

    private readonly TextLayout _layout = new();
    private readonly Mesh _mesh = new();
    private string _value = "";
    private TextStyle _style = TextStyle.Plain;
    private float _size = 32;
    private bool _isStale = true;
    private int _atlasVersion;

    [Authored]
    public string Value
    {
        get => _value;
        set => Change(ref _value, value);
    }

    [Authored]
    public TextStyle Style
    {
        get => _style;
        set => Change(ref _style, value);
    }

    /// <summary>The letters' size in reference pixels.</summary>
    [Authored]
    public float Size
    {
        get => _size;
        set => Change(ref _size, value);
    }

    [Authored]
    public Color Color { get; set; } = Color.White;

    public override Rect Bounds
    {
        get
        {
            Rebuild();
            var half = _layout.Size * UnitsPerPixel / 2;
            var middle = Transform.Position;
            var scale = Vector3.Abs(Transform.WorldScale);
            // Turned text lies somewhere within its longer side.
            var reach = Transform.Angle == 0 ? half * new Vector2(scale.X, scale.Y) : new Vector2(half.Length() * Math.Max(scale.X, scale.Y));
            return new Rect(new Vector2(middle.X, middle.Y) - reach, reach * 2);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        Rebuild();
        if (_mesh.Vertices.Count == 0 || !Bounds.Overlaps(list.View))
            return;
        list.Add(
            this,
            GlyphAtlas.Texture,
            System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_mesh.Vertices),
            System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_mesh.Triangles),
            Matrix4x4.CreateScale(UnitsPerPixel) * Transform.World,
            Color,
            Material ?? TextMesher.Material);
    }

    private void Rebuild()
    {
        if (!_isStale && _atlasVersion == GlyphAtlas.Version)
            return;
        _isStale = false;
        _layout.Arrange(_value, _style, _size, float.PositiveInfinity);
        TextMesher.Fill(_mesh, _layout, _style, TextAlignment.Center, new Rect(0, 0, 0, 0), Color.White, int.MaxValue);
        _atlasVersion = GlyphAtlas.Version;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isStale = true;
    }
}
