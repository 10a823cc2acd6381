namespace Orvat.DeveVudodad.Match3.Impl.Core.BlowPatterns;

/// <summary>The cells that an explosion reaches around its centre, drawn as a small grid.</summary>
public sealed class BlowPattern : IAfterLoading
{
    /// <summary>Indexed by column and row, from the lower left as all grids of content.</summary>
    [Authored] private BlowPatternCellType[,] _pattern = new BlowPatternCellType[3, 3];

    [Authored] private bool _isHitsCenter = true;
    private readonly List<Int2> _points = [];
    private Int2 _patternCenter = Int2.Undefined;

    public BlowPattern()
    {
    }

    /// <summary>The pattern without the cells outside the area, which is counted from the centre.</summary>
    public BlowPattern(BlowPattern original, HashSet<Int2> centerRelatedPatternArea)
    {
        _patternCenter = original.PatternCenter;
        _pattern = GetRestrictedPattern(original._pattern, _patternCenter, centerRelatedPatternArea, out var isCenterInArea);
        _isHitsCenter = original._isHitsCenter && isCenterInArea;
    }

    public Int2 PatternCenter => _patternCenter == Int2.Undefined ? _patternCenter = FindPatternCenter(_pattern) : _patternCenter;

    /// <summary>The upper one of the last column that has any.</summary>
    public static Int2 FindPatternCenter(BlowPatternCellType[,] grid)
    {
        for (var x = grid.GetLength(0) - 1; x >= 0; x--)
            for (var y = grid.GetLength(1) - 1; y >= 0; y--)
                if (grid[x, y] == BlowPatternCellType.Center)
                    return new Int2(x, y);
        Log.Error("Center is undefined");
        return Int2.Undefined;
    }

    public static BlowPatternCellType[,] GetRestrictedPattern(
        BlowPatternCellType[,] originalPattern, Int2 center, HashSet<Int2> newCenterRelatedPattern, out bool isCenterInArea)
    {
        isCenterInArea = newCenterRelatedPattern.Contains(Int2.Zero);
        var restricted = new BlowPatternCellType[originalPattern.GetLength(0), originalPattern.GetLength(1)];
        foreach (var cell in GetCells(originalPattern))
        {
            var type = originalPattern[cell.x, cell.y];
            if (type == BlowPatternCellType.Center || newCenterRelatedPattern.Contains(cell - center))
                restricted[cell.x, cell.y] = type;
        }
        return restricted;
    }

    /// <summary>
    /// The step of a ray. Only the straight ones go where their names say: slanted and double rays count rows downwards, and
    /// the patterns are drawn for that.
    /// </summary>
    public static Int2 ConvertBlowPatternCellTypeToInt2(BlowPatternCellType type) => type switch
    {
        BlowPatternCellType.Up => new Int2(0, 1),
        BlowPatternCellType.UpRight => new Int2(1, -1),
        BlowPatternCellType.Right => new Int2(1, 0),
        BlowPatternCellType.DownRight => new Int2(1, 1),
        BlowPatternCellType.Down => new Int2(0, -1),
        BlowPatternCellType.DownLeft => new Int2(-1, 1),
        BlowPatternCellType.Left => new Int2(-1, 0),
        BlowPatternCellType.UpLeft => new Int2(-1, -1),
        _ => Int2.Zero,
    };

    /// <summary>The cells hit around a centre, some perhaps twice. The list is filled anew by the next call.</summary>
    public List<Int2> GetPoints(Slots slots, Int2 blowCenter)
    {
        _points.Clear();
        if (PatternCenter == Int2.Undefined)
            return _points;
        foreach (var cell in GetCells(_pattern))
        {
            var position = blowCenter + cell - PatternCenter;
            if (slots.IsInDesignFieldRect(position))
                AddCell(slots, _pattern[cell.x, cell.y], position);
        }
        return _points;
    }

    /// <summary>An empty pattern belongs to a bonus that does not blow one.</summary>
    public void AfterLoading()
    {
        var centers = GetCells(_pattern).Count(cell => _pattern[cell.x, cell.y] == BlowPatternCellType.Center);
        if (centers != 1 && GetCells(_pattern).Any(cell => _pattern[cell.x, cell.y] != BlowPatternCellType.Empty))
            throw new FormatException($"A blow pattern needs one Center, not {centers}");
    }

    /// <summary>Column by column, each from the top.</summary>
    private static IEnumerable<Int2> GetCells(BlowPatternCellType[,] grid)
    {
        for (var x = 0; x < grid.GetLength(0); x++)
            for (var y = grid.GetLength(1) - 1; y >= 0; y--)
                yield return new Int2(x, y);
    }

    private void AddCell(Slots slots, BlowPatternCellType type, Int2 position)
    {
        switch (type)
        {
            case BlowPatternCellType.Empty:
            case BlowPatternCellType.Center when !_isHitsCenter:
                break;
            case BlowPatternCellType.Center:
            case BlowPatternCellType.Point:
                _points.Add(position);
                break;
            case BlowPatternCellType.UpNDown:
                AddRays(Int2.Down, Int2.Up);
                break;
            case BlowPatternCellType.UpNLeft:
                AddRays(Int2.Down, Int2.Left);
                break;
            case BlowPatternCellType.UpNRight:
                AddRays(Int2.Down, Int2.Right);
                break;
            case BlowPatternCellType.DownNLeft:
                AddRays(Int2.Left, Int2.Up);
                break;
            case BlowPatternCellType.DownNRight:
                AddRays(Int2.Right, Int2.Up);
                break;
            default:
                AddPointsBySide(slots, position, ConvertBlowPatternCellTypeToInt2(type));
                break;
        }

        void AddRays(Int2 first, Int2 second)
        {
            AddPointsBySide(slots, position, first);
            AddPointsBySide(slots, position, second);
        }
    }

    /// <summary>To the edge of the field, also over holes in it.</summary>
    private void AddPointsBySide(Slots slots, Int2 startPoint, Int2 sideVector)
    {
        var point = startPoint;
        do
        {
            _points.Add(point);
            point += sideVector;
        }
        while (slots.IsInDesignFieldRect(point));
    }
}

/// <summary>A cell of a blow pattern: a single cell, or a ray to the edge of the field.</summary>
public enum BlowPatternCellType
{
    Empty = 0,
    Center = 1,
    Point = 2,
    Up = 3,
    UpRight = 4,
    Right = 5,
    DownRight = 6,
    Down = 7,
    DownLeft = 8,
    Left = 9,
    UpLeft = 10,
    UpNDown = 11,
    UpNLeft = 12,
    UpNRight = 13,
    DownNLeft = 14,
    DownNRight = 15,
}
