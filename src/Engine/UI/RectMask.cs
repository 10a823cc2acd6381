namespace Engine.UI;

/// <summary>Shows what lies below its object only inside its rectangle.</summary>
public sealed class RectMask : Component, ICanvasLook, IRaycastFilter
{
    private readonly Mesh _shape = new();
    private DrawMask? _mask;
    private Rect _shapeOf;

    private RectTransform Rect => (RectTransform)Transform;

    void ICanvasLook.Apply(ref CanvasLook look)
    {
        var rect = Rect;
        if (_shapeOf != rect.Rect)
        {
            _shapeOf = rect.Rect;
            _shape.Clear();
            _shape.AddQuad(_shapeOf, default, Color.White);
        }
        if (_mask is null || _mask.Parent != look.Mask)
            _mask = new DrawMask { Parent = look.Mask, Shape = _shape };
        _mask.World = look.Place(rect);
        look.LimitTo(rect.WorldBounds());
        look.Mask = _mask;
    }

    bool IRaycastFilter.AcceptsTouch(Vector3 point) => Rect.Contains(point);
}
