using System.Buffers;

namespace Engine;

/// <summary>Turns a picture's coverage into distances from its outline: half at the outline, more inside, less outside.</summary>
internal static class DistanceField
{
    private const float Far = 1e12f;

    /// <summary>The coverage of edge pixels places the outline between pixels.</summary>
    public static byte[] FromCoverage(ReadOnlySpan<byte> coverage, int rowBytes, int width, int height, float spread)
    {
        var size = width * height;
        // The letters of most texts are drawn while the game starts, one after the other.
        var outside = ArrayPool<float>.Shared.Rent(size);
        var inside = ArrayPool<float>.Shared.Rent(size);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var covered = coverage[y * rowBytes + x] / 255f;
                var at = y * width + x;
                outside[at] = covered switch { 1 => 0, 0 => Far, _ => Square(Math.Max(0, 0.5f - covered)) };
                inside[at] = covered switch { 1 => Far, 0 => 0, _ => Square(Math.Max(0, covered - 0.5f)) };
            }
        Spread(outside, width, height);
        Spread(inside, width, height);

        var result = new byte[size];
        for (var at = 0; at < size; at++)
        {
            var distance = MathF.Sqrt(outside[at]) - MathF.Sqrt(inside[at]);
            result[at] = (byte)Math.Clamp((0.5f - distance / (2 * spread)) * 255 + 0.5f, 0, 255);
        }
        ArrayPool<float>.Shared.Return(outside);
        ArrayPool<float>.Shared.Return(inside);
        return result;
    }

    private static float Square(float value) => value * value;

    /// <summary>Finds for each pixel the nearest one by squared distance: first along the columns, then along the rows.</summary>
    private static void Spread(float[] grid, int width, int height)
    {
        var length = Math.Max(width, height);
        var line = new float[length];
        var parabolas = new int[length];
        var borders = new float[length + 1];
        for (var x = 0; x < width; x++)
            SpreadLine(grid, x, width, height, line, parabolas, borders);
        for (var y = 0; y < height; y++)
            SpreadLine(grid, y * width, 1, width, line, parabolas, borders);
    }

    /// <summary>The lower envelope of one parabola a pixel (Felzenszwalb and Huttenlocher's distance transform).</summary>
    private static void SpreadLine(float[] grid, int start, int step, int length, float[] line, int[] parabolas, float[] borders)
    {
        var isEven = true;
        for (var i = 0; i < length; i++)
        {
            line[i] = grid[start + i * step];
            isEven &= line[i] == line[0];
        }
        // Most lines of a glyph's margin hold nothing to spread.
        if (isEven)
            return;
        var last = 0;
        parabolas[0] = 0;
        borders[0] = -Far;
        borders[1] = Far;
        for (var i = 1; i < length; i++)
        {
            var border = Meet(line, parabolas[last], i);
            while (border <= borders[last] && last > 0)
                border = Meet(line, parabolas[--last], i);
            parabolas[++last] = i;
            borders[last] = border;
            borders[last + 1] = Far;
        }
        for (int i = 0, at = 0; i < length; i++)
        {
            while (borders[at + 1] < i)
                at++;
            var from = parabolas[at];
            grid[start + i * step] = line[from] + (i - from) * (i - from);
        }
    }

    private static float Meet(float[] line, int left, int right) =>
        (line[right] - line[left] + right * right - left * left) / (2f * (right - left));
}
