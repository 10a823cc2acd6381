namespace Engine;

/// <summary>Closed outlines; where they overlap an even number of times there is a hole.</summary>
public sealed class PolygonCollider : Collider
{
    [Authored]
    public List<List<Vector2>> Paths { get; set; } = [];

    /// <summary>Whether a closed outline runs around the point.</summary>
    public static bool IsInside(IReadOnlyList<Vector2> path, Vector2 point)
    {
        var isInside = false;
        for (int i = 0, previous = path.Count - 1; i < path.Count; previous = i++)
        {
            var a = path[i];
            var b = path[previous];
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                isInside = !isInside;
        }
        return isInside;
    }

    protected override bool ContainsLocal(Vector2 point)
    {
        var isInside = false;
        foreach (var path in Paths)
            isInside ^= IsInside(path, point);
        return isInside;
    }
}
