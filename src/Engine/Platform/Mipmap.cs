/*
 * Makes the next smaller mipmap level from packed four-byte pixels. Halve updates the caller's
 * width and height, so it can be called again on its own result until both are 1.
 */
namespace Engine;

internal static class Mipmap
{
    private const uint EvenBytes = 0x00FF00FF;

    /// <summary>The picture at half its size: each pixel is the mean of four, two colour parts reckoned at a time.</summary>
    public static uint[] Halve(ReadOnlySpan<uint> pixels, ref int width, ref int height)
    {
        var (halfWidth, halfHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var half = new uint[halfWidth * halfHeight];
        // In a picture one pixel wide or high the neighbour is the pixel itself. Otherwise an odd
        // last column or row is left out: width 5 gives 2.
        var right = width > 1 ? 1 : 0;
        var below = height > 1 ? width : 0;
        for (var y = 0; y < halfHeight; y++)
        {
            var row = pixels[(y * 2 * width)..];
            for (var x = 0; x < halfWidth; x++)
            {
                var at = x * 2;
                var (a, b, c, d) = (row[at], row[at + right], row[at + below], row[at + below + right]);
                // Each part has 16 bits, enough for 4 * 255 + 2 = 1022. The added 2 rounds: 10,
                // 11, 11, 11 give 45 >> 2 = 11. The last mask drops bits shifted in from the upper
                // part.
                var even = ((a & EvenBytes) + (b & EvenBytes) + (c & EvenBytes) + (d & EvenBytes) + 0x00020002) >> 2 & EvenBytes;
                var odd = ((a >> 8 & EvenBytes) + (b >> 8 & EvenBytes) + (c >> 8 & EvenBytes) + (d >> 8 & EvenBytes) + 0x00020002) >> 2 & EvenBytes;
                half[y * halfWidth + x] = even | odd << 8;
            }
        }
        (width, height) = (halfWidth, halfHeight);
        return half;
    }
}
