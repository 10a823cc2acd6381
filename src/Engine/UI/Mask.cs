namespace Engine.UI;

/// <summary>Shows what lies below its object only inside the opaque part of the graphic on the same object.</summary>
public sealed class Mask : Component, ICanvasLook, IRaycastFilter
{
    private DrawMask? _mask;
    private Graphic? _graphic;

    /// <summary>Whether the graphic itself is seen, behind what it masks.</summary>
    [Authored]
    public bool ShowsGraphic { get; set; } = true;

    protected override void OnEnable()
    {
        _graphic = SceneObject.RequireComponent<Graphic>();
        _graphic.IsMask = true;
    }

    protected override void OnDisable()
    {
        if (_graphic.Exists())
            _graphic.IsMask = _graphic.IsHidden = false;
    }

    void ICanvasLook.Apply(ref CanvasLook look)
    {
        if (_graphic.OrNone() is not { } graphic)
            return;
        graphic.IsHidden = !ShowsGraphic;
        if (_mask is null || _mask.Parent != look.Mask || _mask.Texture != graphic.Texture)
            _mask = new DrawMask { Parent = look.Mask, Shape = graphic.Mesh, Texture = graphic.Texture };
        // Asking for the mesh brings it up to date.
        _ = graphic.Mesh;
        _mask.World = look.Place(graphic.Rect);
        look.LimitTo(graphic.Rect.WorldBounds());
        look.Mask = _mask;
    }

    bool IRaycastFilter.AcceptsTouch(Vector3 point) => _graphic.OrNone()?.Contains(point) ?? true;
}
