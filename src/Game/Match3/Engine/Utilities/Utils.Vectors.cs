namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Vectors on the planes of space, angles in degrees, and distances.</summary>
public static partial class Utils
{
    public static Vector2 To2D(this Vector3 vector, Asix2 plane = Asix2.XY, bool inverse = false)
    {
        var flat = plane switch
        {
            Asix2.XY => new Vector2(vector.X, vector.Y),
            Asix2.XZ => new Vector2(vector.X, vector.Z),
            Asix2.YZ => new Vector2(vector.Y, vector.Z),
            _ => Vector2.Zero,
        };
        return inverse ? new Vector2(flat.Y, flat.X) : flat;
    }

    /// <summary>Lays a vector on a plane at the distance <paramref name="z"/> from the origin.</summary>
    public static Vector3 To3D(this Vector2 vector, float z = 0, Asix2 plane = Asix2.XY, bool inverse = false)
    {
        var (x, y) = inverse ? (vector.Y, vector.X) : (vector.X, vector.Y);
        return plane switch
        {
            Asix2.XY => new Vector3(x, y, z),
            Asix2.XZ => new Vector3(x, z, y),
            Asix2.YZ => new Vector3(z, x, y),
            _ => Vector3.Zero,
        };
    }

    public static Vector3 Scale(this Vector3 vector, float x = 1, float y = 1, float z = 1) => vector * new Vector3(x, y, z);

    /// <summary>A step of at most this length, which ends at the target.</summary>
    public static Vector3 MoveTowards(this Vector3 from, Vector3 to, float step)
    {
        var way = to - from;
        var length = way.Length();
        return length <= step || length == 0 ? to : from + way * (step / length);
    }

    /// <summary>Turns a vector counter-clockwise.</summary>
    public static Vector2 Rotate(this Vector2 v, float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector2(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
    }

    /// <summary>The angle counter-clockwise from the x axis, from 0 up to but without 360.</summary>
    public static float Angle(this Vector2 vector)
    {
        if (vector.LengthSquared() < 1e-30f)
            return 0;
        var angle = float.RadiansToDegrees(MathF.Acos(Math.Clamp(vector.X / vector.Length(), -1, 1)));
        return vector.Y < 0 && angle > 0 ? 360 - angle : angle;
    }

    public static bool DistanceIsLessThen(this Vector2 vector, float maxDistance) =>
        maxDistance >= 0 && (double)vector.X * vector.X + (double)vector.Y * vector.Y <= (double)maxDistance * maxDistance;

    public static bool DistanceIsMoreThen(this Vector2 vector, float maxDistance) => !vector.DistanceIsLessThen(maxDistance);

    public static bool IsInRange(this int value, int min, int max) => min <= value && value <= max;

    /// <summary>Whether two rectangles of cells, given by their corner cells, have a cell in common.</summary>
    public static bool IsRectsCrossed(
        Int2 firstRectBottomLeftCorner, Int2 firstRectTopRightCorner, Int2 secondRectBottomLeftCorner, Int2 secondRectTopRightCorner) =>
        firstRectBottomLeftCorner.x <= secondRectTopRightCorner.x && secondRectBottomLeftCorner.x <= firstRectTopRightCorner.x
        && firstRectBottomLeftCorner.y <= secondRectTopRightCorner.y && secondRectBottomLeftCorner.y <= firstRectTopRightCorner.y;
}
