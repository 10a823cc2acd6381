namespace Engine.UI;

/// <summary>Something drawn inside a rectangle of a canvas, over what stands before it in the tree.</summary>
public abstract class Graphic : Component
{
    private readonly Mesh _mesh = new();
    private Color _color = Color.White;
    private bool _isStale = true;

    [Authored]
    public Color Color
    {
        get => _color;
        set
        {
            if (_color == value)
                return;
            _color = value;
            MarkStale();
        }
    }

    [Authored]
    public Material? Material { get; set; }

    /// <summary>Whether the graphic stops taps.</summary>
    [Authored]
    public bool IsRaycastTarget { get; set; } = true;

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>The canvas that draws the graphic.</summary>
    public Canvas? Canvas => SceneObject.GetComponentInParents<Canvas>();

    /// <summary>What the triangles show; none for plain colour.</summary>
    public abstract Texture? Texture { get; }

    /// <summary>The triangles in the rectangle's coordinates, rebuilt only after a change.</summary>
    public Mesh Mesh
    {
        get
        {
            if (_isStale || IsOutdated)
            {
                _isStale = false;
                _mesh.Clear();
                Fill(_mesh);
                var components = SceneObject.Components;
                for (var i = 0; i < components.Count; i++)
                    if (components[i] is IMeshEffect { IsRunning: true } effect)
                        effect.Apply(this, _mesh);
            }
            return _mesh;
        }
    }

    /// <summary>True when something outside the graphic changed that its triangles depend on.</summary>
    protected virtual bool IsOutdated => false;

    /// <summary>What lies over the triangles and shows other textures. Filled with them.</summary>
    internal virtual IReadOnlyList<GraphicLayer> Layers => [];

    /// <summary>Set while the picture is the shape of a <see cref="Mask"/>.</summary>
    internal bool IsMask { get; set; }

    /// <summary>Set by a mask that shows only what lies inside its picture, not the picture.</summary>
    internal bool IsHidden { get; set; }

    public virtual void MarkStale() => _isStale = true;

    /// <summary>Whether a point of the canvas's world lies on the graphic.</summary>
    public virtual bool Contains(Vector3 point) => Rect.Contains(point);

    /// <summary>To be called when the room that the graphic asks for changed.</summary>
    protected void MarkLayout()
    {
        if (IsRunning)
            Layout.MarkForRebuild(Rect);
    }

    protected abstract void Fill(Mesh mesh);

    protected override void OnWake() => Rect.RectChanged += MarkStale;
}

/// <summary>Further triangles of a graphic.</summary>
internal sealed class GraphicLayer
{
    public Mesh Mesh { get; } = new();

    public Texture? Texture { get; set; }
}
