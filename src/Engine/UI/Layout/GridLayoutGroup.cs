namespace Engine.UI;

/// <summary>Children in cells of one size, line after line.</summary>
public sealed class GridLayoutGroup : LayoutGroup
{
    private Vector2 _cellSize = new(100);
    private Vector2 _spacing;
    private LayoutAxis _startAxis;
    private int _columns;
    private int _rows;
    private bool _centersLastLine;

    [Authored]
    public Vector2 CellSize
    {
        get => _cellSize;
        set => Change(ref _cellSize, value);
    }

    [Authored]
    public Vector2 Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    /// <summary>Whether lines are rows or columns.</summary>
    [Authored]
    public LayoutAxis StartAxis
    {
        get => _startAxis;
        set => Change(ref _startAxis, value);
    }

    /// <summary>A fixed number of columns; 0 for as many as fit.</summary>
    [Authored]
    public int Columns
    {
        get => _columns;
        set => Change(ref _columns, value);
    }

    /// <summary>A fixed number of rows, where the number of columns is free.</summary>
    [Authored]
    public int Rows
    {
        get => _rows;
        set => Change(ref _rows, value);
    }

    /// <summary>Whether a last line that isn't full stands in the middle.</summary>
    [Authored]
    public bool CentersLastLine
    {
        get => _centersLastLine;
        set => Change(ref _centersLastLine, value);
    }

    public override void MeasureHorizontal()
    {
        base.MeasureHorizontal();
        var count = RectChildren.Count;
        var columns = _columns > 0 ? _columns : _rows > 0 ? Divide(count, _rows) : 0;
        var padding = GetPadding(LayoutAxis.Horizontal);
        // Free to wrap, the grid needs one column and is happiest as a square.
        var min = padding + GetLength(columns > 0 ? columns : 1, _cellSize.X, _spacing.X);
        var preferred = padding + GetLength(columns > 0 ? columns : (int)MathF.Ceiling(MathF.Sqrt(count)), _cellSize.X, _spacing.X);
        SetWanted(LayoutAxis.Horizontal, new LayoutSize(min, preferred));
    }

    public override void MeasureVertical()
    {
        var height = GetPadding(LayoutAxis.Vertical) + GetLength(CountCells().Rows, _cellSize.Y, _spacing.Y);
        SetWanted(LayoutAxis.Vertical, new LayoutSize(height, height));
    }

    public override void PlaceHorizontal() => PlaceCells(LayoutAxis.Horizontal);

    public override void PlaceVertical() => PlaceCells(LayoutAxis.Vertical);

    private static int Divide(int count, int by) => (count + by - 1) / by;

    private static float GetLength(int cells, float size, float spacing) => cells <= 0 ? 0 : cells * (size + spacing) - spacing;

    private (int Columns, int Rows) CountCells()
    {
        var count = RectChildren.Count;
        if (count == 0)
            return (0, 0);
        if (_columns > 0)
            return (Math.Min(_columns, count), Divide(count, _columns));
        if (_rows > 0)
            return (Divide(count, _rows), Math.Min(_rows, count));
        var room = GetRoom(LayoutAxis.Horizontal) - GetPadding(LayoutAxis.Horizontal);
        var step = _cellSize.X + _spacing.X;
        // A hair of tolerance, so that cells that fill the room exactly all fit.
        var columns = step <= 0 ? count : Math.Clamp((int)((room + _spacing.X + 0.001f) / step), 1, count);
        return (columns, Divide(count, columns));
    }

    private void PlaceCells(LayoutAxis axis)
    {
        var (columns, rows) = CountCells();
        var isHorizontal = axis == LayoutAxis.Horizontal;
        var size = isHorizontal ? _cellSize.X : _cellSize.Y;
        var spacing = isHorizontal ? _spacing.X : _spacing.Y;
        var start = GetStart(axis, GetLength(isHorizontal ? columns : rows, size, spacing));
        var length = _startAxis == LayoutAxis.Horizontal ? columns : rows;
        var rest = _centersLastLine && axis == _startAxis && length > 0 ? RectChildren.Count % length : 0;
        for (var i = 0; i < RectChildren.Count; i++)
        {
            var column = _startAxis == LayoutAxis.Horizontal ? i % columns : i / rows;
            var row = _startAxis == LayoutAxis.Horizontal ? i / columns : i % rows;
            var cell = (isHorizontal ? column : row) + (i >= RectChildren.Count - rest ? (length - rest) / 2f : 0);
            Place(RectChildren[i], axis, start + cell * (size + spacing), size);
        }
    }
}
