namespace ContentBuilder.Pictures;

/// <summary>Arranges rectangles in rows on as few pages as that takes: the highest first, so that rows are even.</summary>
internal static class Packing
{
    public const int PageSize = 2048;

    /// <summary>A page with the places of its rectangles, by their indices in the list that was packed.</summary>
    public sealed record Page(int Width, int Height, IReadOnlyList<(int Index, int X, int Y)> Places);

    /// <summary>A rectangle that takes more than a quarter of a page has one of its own.</summary>
    public static List<Page> Pack(IReadOnlyList<(int Width, int Height)> sizes)
    {
        static bool IsLarge((int Width, int Height) size) => Math.Max(size.Width, size.Height) > PageSize / 2;

        var pages = new List<Page>();
        var small = new List<int>();
        for (var i = 0; i < sizes.Count; i++)
        {
            if (IsLarge(sizes[i]))
                pages.Add(new Page(sizes[i].Width, sizes[i].Height, [(i, 0, 0)]));
            else
                small.Add(i);
        }
        small.Sort((a, b) => sizes[a].Height != sizes[b].Height ? sizes[b].Height - sizes[a].Height : a - b);
        for (var packed = 0; packed < small.Count;)
        {
            var page = PackPage(sizes, small.GetRange(packed, small.Count - packed));
            pages.Add(page);
            packed += page.Places.Count;
        }
        return pages;
    }

    private static Page PackPage(IReadOnlyList<(int Width, int Height)> sizes, List<int> waiting)
    {
        var area = waiting.Sum(index => (long)sizes[index].Width * sizes[index].Height);
        var widest = waiting.Max(index => sizes[index].Width);
        var rowWidth = (int)Math.Clamp(Math.Sqrt(area) * 1.05, widest, PageSize);
        var places = new List<(int, int, int)>();
        int x = 0, y = 0, rowHeight = 0, width = 0;
        foreach (var index in waiting)
        {
            var size = sizes[index];
            if (x + size.Width > rowWidth)
            {
                x = 0;
                y += rowHeight;
                rowHeight = 0;
            }
            if (y + size.Height > PageSize)
                break;
            places.Add((index, x, y));
            x += size.Width;
            width = Math.Max(width, x);
            rowHeight = Math.Max(rowHeight, size.Height);
        }
        return new Page(width, y + rowHeight, places);
    }
}
