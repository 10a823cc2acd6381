using Engine.UI;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Brings points of the world and of the screen into the coordinates of a rectangle.</summary>
public static class FigureTools
{
    /// <param name="camera">The one that sees the point; none for the main one.</param>
    /// <param name="isOverlay">Whether the rectangle's canvas lies over the screen rather than before a camera.</param>
    public static Vector2 WorldPointToLocal(RectTransform rectangle, Vector3 worldPoint, Camera? camera = null, bool isOverlay = false) =>
        (camera ?? Camera.Main) is { } view ? ScreenPointToLocal(rectangle, view.WorldToScreen(worldPoint), isOverlay) : Vector2.Zero;

    /// <summary>What an element of the interface covers of a rectangle. The two may lie on canvases of another scale, before other cameras.</summary>
    public static Rect GetArea(RectTransform rectangle, RectTransform element)
    {
        var camera = element.SceneObject.GetComponentInParents<Canvas>()?.ViewCamera;
        Span<Vector3> corners = stackalloc Vector3[4];
        element.GetWorldCorners(corners);
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners)
        {
            var place = WorldPointToLocal(rectangle, corner, camera);
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }
        return Rect.FromMinMax(min, max);
    }

    /// <param name="viewportPoint">From 0 to 1 over the camera's view.</param>
    public static Vector2 ViewportPointToLocal(RectTransform rectangle, Vector3 viewportPoint, Camera? camera = null, bool isOverlay = false)
    {
        if ((camera ?? Camera.Main) is not { } view)
            return Vector2.Zero;
        var area = view.PixelRect;
        return ScreenPointToLocal(rectangle, area.Min + new Vector2(viewportPoint.X, viewportPoint.Y) * area.Size, isOverlay);
    }

    public static (float Height, float Width) ConvertWorldSizeToScreenSize(
        Vector2 pos, float height, float width, RectTransform rectangle, bool isOverlay)
    {
        var up = new Vector3(0, height / 2, 0);
        var right = new Vector3(width / 2, 0, 0);
        var middle = new Vector3(pos, 0);
        return (
            ToLocal(middle + up).Y - ToLocal(middle - up).Y,
            ToLocal(middle + right).X - ToLocal(middle - right).X);

        Vector2 ToLocal(Vector3 point) => WorldPointToLocal(rectangle, point, null, isOverlay);
    }

    public static Vector2 ConvertToAnchors(Vector2 position, Vector2 anchor, Rect rect) => position + rect.Size * (anchor - new Vector2(0.5f));

    /// <summary>Brings a point from the whole screen into the part that no cut-out takes, both seen from their middle.</summary>
    public static Vector2 CoordinatesToSafe(Vector2 position)
    {
        var half = HalfScreen;
        var safe = Screen.SafeArea.Size;
        return -safe / 2 + (position + half) / (half * 2) * safe;
    }

    public static float ScaleValue(float x, float xMin, float xMax) => (xMax - xMin) * x + xMin;

    public static float NormalizeValue(float x, float xMin, float xMax) => (x - xMin) / (xMax - xMin);

    /// <summary>In whole pixels.</summary>
    private static Vector2 HalfScreen => new((int)Screen.Size.X / 2, (int)Screen.Size.Y / 2);

    /// <summary>The canvas may stand before another camera than the point, so the way leads over the screen.</summary>
    private static Vector2 ScreenPointToLocal(RectTransform rectangle, Vector2 screenPoint, bool isOverlay)
    {
        if (isOverlay)
            return rectangle.ToLocal(new Vector3(screenPoint, 0));
        return rectangle.SceneObject.GetComponentInParents<Canvas>() is { } canvas ? rectangle.ToLocal(canvas.ScreenToWorld(screenPoint)) : Vector2.Zero;
    }
}
