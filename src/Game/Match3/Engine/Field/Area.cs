namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A rectangle of cells. Its position is the lower left cell.</summary>
public sealed class Area : IEquatable<Area>
{
    private readonly List<Int2> _pointsList = [];

    public Area() : this(Int2.Zero)
    {
    }

    public Area(Int2 position) : this(position, Int2.One)
    {
    }

    public Area(Int2 position, Int2 size)
    {
        this.position = position;
        this.size = size;
        FillPoints();
    }

    public Int2 position { get; }
    public Int2 size { get; }

    public int Left => position.x;
    public int Down => position.y;
    public int Right => position.x + size.x - 1;
    public int Up => position.y + size.y - 1;
    public int Width => size.x;
    public int Height => size.y;

    public static bool operator ==(Area? a, Area? b) => Equals(a, b);
    public static bool operator !=(Area? a, Area? b) => !Equals(a, b);

    /// <summary>The cells column by column, each from below.</summary>
    public IReadOnlyList<Int2> GetPoints() => _pointsList;

    public bool IsItInclude(Int2 point) => point.IsItHit(Left, Down, Right, Up);

    public bool IsItInclude(Area area) =>
        Left <= area.Left && Right >= area.Right && Down <= area.Down && Up >= area.Up;

    public bool IsItIntersect(Area area) =>
        Math.Max(Left, area.Left) <= Math.Min(Right, area.Right)
        && Math.Max(Down, area.Down) <= Math.Min(Up, area.Up);

    public Area GetClone() => (Area)MemberwiseClone();

    public bool Equals(Area? other) => other is not null && position == other.position && size == other.size;

    public override bool Equals(object? obj) => Equals(obj as Area);

    public override int GetHashCode() => position.GetHashCode() + size.GetHashCode();

    public override string ToString() => $"position:{position} size: {size}";

    private void FillPoints()
    {
        for (var x = Left; x <= Right; x++)
            for (var y = Down; y <= Up; y++)
                _pointsList.Add(new Int2(x, y));
    }
}
