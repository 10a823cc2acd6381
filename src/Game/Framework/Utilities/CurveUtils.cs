namespace Orvat.Framework;

/// <summary>Turns a few points into the smooth path of something that moves.</summary>
public static class CurveUtils
{
    /// <summary>Points along the Bézier curve that all given points control: <paramref name="delta"/> times as many.</summary>
    public static List<Vector3> SmoothCurve(IReadOnlyList<Vector3> array, float delta)
    {
        var count = (int)MathF.Round(delta) * array.Count;
        var curve = new List<Vector3>(Math.Max(count, 0));
        var points = new Vector3[array.Count];
        for (var i = 0; i < count; i++)
        {
            for (var k = 0; k < points.Length; k++)
                points[k] = array[k];
            var share = count == 1 ? 0 : (float)i / (count - 1);
            for (var left = points.Length - 1; left > 0; left--)
                for (var k = 0; k < left; k++)
                    points[k] = Vector3.Lerp(points[k], points[k + 1], share);
            curve.Add(points[0]);
        }
        return curve;
    }

    /// <summary>The path with its corners cut. It keeps its ends.</summary>
    public static List<Vector3> ChaikinCurve(IReadOnlyList<Vector3> path)
    {
        var curve = new List<Vector3> { path[0] };
        for (var k = 0; k < path.Count - 2; k++)
        {
            curve.Add(Vector3.Lerp(path[k], path[k + 1], 0.75f));
            curve.Add(Vector3.Lerp(path[k + 1], path[k + 2], 0.25f));
        }
        curve.Add(path[^1]);
        return curve;
    }
}
