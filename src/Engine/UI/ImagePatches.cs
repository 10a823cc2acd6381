namespace Engine.UI;

/// <summary>Cuts a sprite into the patches that an image shows: one, the nine of a frame, or repeated ones.</summary>
internal static class ImagePatches
{
    /// <summary>So many tiles on an axis are a mistake in the content, not a picture.</summary>
    private const int MostTiles = 256;

    /// <summary>A stretch of one axis: where it lies in the rectangle and where in the sprite, in reference pixels.</summary>
    private readonly record struct Stretch(float From, float To, float SpriteFrom, float SpriteTo);

    public static void Fill(in ImageFilling filling, Sprite sprite, Rect area, ImageType type, float scale, Vector2 tileShift = default)
    {
        Span<Stretch> columns = stackalloc Stretch[MostTiles + 2];
        Span<Stretch> rows = stackalloc Stretch[MostTiles + 2];
        var border = sprite.Border;
        var padding = sprite.Padding;
        columns = columns[..Cut(columns, area.X, area.Width, sprite.Size.X, border.X, border.Z, padding.X, padding.Z, type, scale, tileShift.X)];
        rows = rows[..Cut(rows, area.Y, area.Height, sprite.Size.Y, border.Y, border.W, padding.Y, padding.W, type, scale, tileShift.Y)];

        // The texture leaves the empty padding out, and counts its rows from the top.
        var drawn = sprite.Size - new Vector2(padding.X + padding.Z, padding.Y + padding.W);
        var texture = sprite.TextureRect;
        foreach (var row in rows)
        {
            var top = texture.Y + texture.Height * (1 - (row.SpriteTo - padding.Y) / drawn.Y);
            var height = texture.Height * (row.SpriteTo - row.SpriteFrom) / drawn.Y;
            foreach (var column in columns)
            {
                var left = texture.X + texture.Width * (column.SpriteFrom - padding.X) / drawn.X;
                var width = texture.Width * (column.SpriteTo - column.SpriteFrom) / drawn.X;
                filling.Add(new Rect(column.From, row.From, column.To - column.From, row.To - row.From), new Rect(left, top, width, height));
            }
        }
    }

    private static int Cut(
        Span<Stretch> stretches, float start, float length, float size,
        float borderBefore, float borderAfter, float paddingBefore, float paddingAfter, ImageType type, float scale, float tileShift)
    {
        var spriteEnd = size - paddingAfter;
        if (type == ImageType.Simple)
        {
            var stretch = length / size;
            stretches[0] = new Stretch(start + paddingBefore * stretch, start + spriteEnd * stretch, paddingBefore, spriteEnd);
            return 1;
        }

        // Borders that don't fit shrink together.
        var borders = (borderBefore + borderAfter) * scale;
        if (borders > length)
            scale *= length / borders;
        var before = start + borderBefore * scale;
        var after = start + length - borderAfter * scale;
        var count = 0;
        if (borderBefore > paddingBefore)
            stretches[count++] = new Stretch(start + paddingBefore * scale, before, paddingBefore, borderBefore);
        var from = Math.Max(borderBefore, paddingBefore);
        var to = Math.Min(size - borderAfter, spriteEnd);
        var tile = (to - from) * scale;
        if (type == ImageType.Sliced || tile <= 0 || (after - before) / tile > MostTiles)
        {
            if (after > before)
                stretches[count++] = new Stretch(before, after, from, to);
        }
        else
        {
            for (var at = before - tile * (tileShift - MathF.Floor(tileShift)); at < after - 0.01f && count <= MostTiles; at += tile)
            {
                var (begin, end) = (Math.Max(at, before), Math.Min(at + tile, after));
                stretches[count++] = new Stretch(begin, end, from + (begin - at) / scale, from + (end - at) / scale);
            }
        }
        if (borderAfter > paddingAfter)
            stretches[count++] = new Stretch(after, start + length - paddingAfter * scale, size - borderAfter, spriteEnd);
        return count;
    }
}
