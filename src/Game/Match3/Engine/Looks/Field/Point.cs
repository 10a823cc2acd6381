namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A corner of a ground mesh.</summary>
public sealed class Point(float x, float y, float z = 0)
{
    public Vector3 Position { get; set; } = new(x, y, z);

    /// <summary>The index of the vertex.</summary>
    public int Id { get; set; }

    public Point Clone() => (Point)MemberwiseClone();
}
