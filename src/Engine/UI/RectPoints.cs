namespace Engine.UI;

/// <summary>Points and edges of rectangles in the world.</summary>
public static class RectPoints
{
    /// <summary>Whether a point of the world lies on the rectangle, seen straight from the front.</summary>
    public static bool Contains(this RectTransform rect, Vector3 point)
    {
        ref readonly var world = ref rect.World;
        // A rectangle scaled to nothing has no inside.
        return Matrix4x4.Invert(world, out var inverse) && rect.Rect.Contains(Flat(Vector3.Transform(point with { Z = world.M43 }, inverse)));
    }

    /// <summary>A point of the world in the rectangle's own coordinates.</summary>
    public static Vector2 ToLocal(this RectTransform rect, Vector3 point) => Flat(rect.WorldToLocal(point with { Z = rect.World.M43 }));

    /// <summary>The upright rectangle of the world that holds all four corners.</summary>
    public static Rect WorldBounds(this RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var min = Flat(corners[0]);
        var max = min;
        for (var i = 1; i < 4; i++)
        {
            min = Vector2.Min(min, Flat(corners[i]));
            max = Vector2.Max(max, Flat(corners[i]));
        }
        return Engine.Rect.FromMinMax(min, max);
    }

    /// <summary>The rectangle's place on its canvas, as shares from the lower left: 0 to 1 fills the whole screen.</summary>
    public static Rect ShareOfCanvas(this RectTransform rect)
    {
        if (rect.SceneObject.GetComponentInParents<Canvas>()?.RootCanvas.Transform is not RectTransform canvas || canvas.WorldBounds() is not { Width: > 0, Height: > 0 } screen)
            return new Rect(0, 0, 1, 1);
        var place = rect.WorldBounds();
        return new Rect((place.Min - screen.Min) / screen.Size, place.Size / screen.Size);
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
