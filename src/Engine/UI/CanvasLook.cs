namespace Engine.UI;

/// <summary>What a canvas hands down its tree while it draws: each object may change it for all below.</summary>
public struct CanvasLook
{
    public CanvasLook()
    {
    }

    /// <summary>Colour and opacity of all that is drawn.</summary>
    public Color Tint { get; set; } = Color.White;

    public DrawMask? Mask { get; set; }

    public bool IsHidden { get; set; }

    private Matrix4x4 Move { get; set; }

    private bool IsMoved { get; set; }

    /// <summary>The rectangle of the world outside which nothing is seen.</summary>
    private Rect? Window { get; set; }

    /// <summary>Draws everything scaled about a point of the world; the transforms stay as they are.</summary>
    public void Scale(float scale, Vector3 center)
    {
        var move = Matrix4x4.CreateScale(new Vector3(scale, scale, 1), center);
        Move = IsMoved ? move * Move : move;
        IsMoved = true;
    }

    /// <summary>Where a rectangle is drawn.</summary>
    internal readonly Matrix4x4 Place(RectTransform rect) => IsMoved ? rect.World * Move : rect.World;

    /// <summary>Leaves out whatever lies outside a rectangle, given by its corners in the world.</summary>
    internal void LimitTo(Rect window)
    {
        if (Window is { } known)
        {
            var min = Vector2.Max(known.Min, window.Min);
            window = Engine.Rect.FromMinMax(min, Vector2.Max(min, Vector2.Min(known.Max, window.Max)));
        }
        Window = window;
    }

    internal void LeaveMasks() => (Mask, Window) = (null, null);

    internal readonly bool Shows(RectTransform rect) =>
        Window is not { } window || IsMoved || window.Overlaps(rect.WorldBounds());
}
