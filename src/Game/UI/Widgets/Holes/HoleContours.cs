namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Makes the outlines of holes. They run counter-clockwise, and none repeats its first point.</summary>
public static class HoleContours
{
    public static Vector2[] CreateEllipse(float x, float y, float height, float width, float theta, int pointCount)
    {
        var turn = Matrix3x2.CreateRotation(theta * (MathF.PI / 180));
        var contour = new Vector2[pointCount];
        for (var i = 0; i < pointCount; i++)
        {
            var (sin, cos) = MathF.SinCos((float)i / pointCount * 2 * MathF.PI);
            contour[i] = Vector2.Transform(new Vector2(width / 2 * cos, height / 2 * sin), turn) + new Vector2(x, y);
        }
        return contour;
    }

    /// <summary>An arc, which stops one step short of its end.</summary>
    public static Vector2[] CreateRound(float x, float y, float radius, float startAngle, float endAngle, int pointCount)
    {
        var step = MathF.Abs(endAngle - startAngle) / pointCount;
        var contour = new Vector2[pointCount];
        for (var i = 0; i < pointCount; i++)
        {
            var (sin, cos) = MathF.SinCos((startAngle + i * step) * (MathF.PI / 180));
            contour[i] = new Vector2(x + cos * radius, y + sin * radius);
        }
        return contour;
    }

    public static Vector2[] CreateRectangle(float x, float y, float height, float width) =>
    [
        new(x - width / 2, y - height / 2),
        new(x + width / 2, y - height / 2),
        new(x + width / 2, y + height / 2),
        new(x - width / 2, y + height / 2),
    ];

    public static Vector2[] CreateRectangleRoundedCorners(float x, float y, float height, float width, float radius, int pointCount)
    {
        var right = x + width / 2 - radius;
        var left = x - width / 2 + radius;
        var top = y + height / 2 - radius;
        var bottom = y - height / 2 + radius;
        var points = pointCount / 4;
        return
        [
            .. CreateRound(right, top, radius, 0, 90, points),
            .. CreateRound(left, top, radius, 90, 180, points),
            .. CreateRound(left, bottom, radius, 180, 270, points),
            .. CreateRound(right, bottom, radius, 270, 360, points),
        ];
    }
}
