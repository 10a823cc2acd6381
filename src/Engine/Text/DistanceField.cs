using System.Buffers;

namespace Engine;

/// <summary>Turns a picture's coverage into distances from its outline: half at the outline, more inside, less outside.</summary>
internal static class DistanceField
{
    private const float Far = 1e6f;

    /// <summary>No neighbour is that many pixels away.</summary>
    private const float Step = 1.5f;

    /// <summary>The coverage of edge pixels places the outline between pixels, also for those beside it.</summary>
    public static byte[] FromCoverage(ReadOnlySpan<byte> coverage, int rowBytes, int width, int height, float spread)
    {
        var size = width * height;
        // The letters of most texts are drawn while the game starts, one after the other.
        var covered = ArrayPool<float>.Shared.Rent(size);
        var outside = ArrayPool<float>.Shared.Rent(size);
        var inside = ArrayPool<float>.Shared.Rent(size);
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                covered[y * width + x] = coverage[y * rowBytes + x] / 255f;
        Measure(covered, outside, width, height, spread);
        for (var at = 0; at < size; at++)
            covered[at] = 1 - covered[at];
        Measure(covered, inside, width, height, spread);

        var result = new byte[size];
        for (var at = 0; at < size; at++)
        {
            var distance = covered[at] > 0 ? outside[at] : -inside[at];
            result[at] = (byte)Math.Clamp((0.5f - distance / (2 * spread)) * 255 + 0.5f, 0, 255);
        }
        ArrayPool<float>.Shared.Return(covered);
        ArrayPool<float>.Shared.Return(outside);
        ArrayPool<float>.Shared.Return(inside);
        return result;
    }

    /// <summary>
    /// How far each pixel is from what is covered. The outline lies beyond the middle of a covered pixel by as much as that is covered, and the pixel from which
    /// it is nearest spreads from neighbour to neighbour, as far as anybody asks: down and up again, in each row to and fro.
    /// </summary>
    private static void Measure(float[] covered, float[] distances, int width, int height, float spread)
    {
        var size = width * height;
        var nearest = ArrayPool<(short X, short Y)>.Shared.Rent(size);
        for (short y = 0; y < height; y++)
            for (short x = 0; x < width; x++)
            {
                var at = y * width + x;
                (distances[at], nearest[at]) = (covered[at] > 0 ? 0.5f - covered[at] : Far, (x, y));
            }
        for (var y = 0; y < height; y++)
            SpreadInto(y, y - 1);
        for (var y = height - 1; y >= 0; y--)
            SpreadInto(y, y + 1);
        ArrayPool<(short X, short Y)>.Shared.Return(nearest);

        void SpreadInto(int y, int former)
        {
            var row = y * width;
            for (var x = 0; x < width; x++)
            {
                if (covered[row + x] > 0)
                    continue;
                if (former >= 0 && former < height)
                    for (var from = Math.Max(0, x - 1); from <= Math.Min(width - 1, x + 1); from++)
                        Take(x, y, row + x, former * width + from);
                if (x > 0)
                    Take(x, y, row + x, row + x - 1);
            }
            for (var x = width - 2; x >= 0; x--)
                if (covered[row + x] <= 0)
                    Take(x, y, row + x, row + x + 1);
        }

        void Take(int x, int y, int at, int neighbour)
        {
            if (distances[neighbour] >= spread + Step || distances[neighbour] - Step >= distances[at])
                return;
            var source = nearest[neighbour];
            var (byX, byY) = (x - source.X, y - source.Y);
            var distance = MathF.Sqrt(byX * byX + byY * byY) + distances[source.Y * width + source.X];
            if (distance < distances[at])
                (distances[at], nearest[at]) = (distance, source);
        }
    }
}
