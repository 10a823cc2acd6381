namespace Engine.Tests;

public sealed class DistanceFieldTests
{
    private const int Size = 24;
    private const float Spread = 8;

    /// <summary>Where a pixel's last bit of coverage comes and goes, bold letters would have notches of a whole pixel.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(254, 255)]
    public void AStraightEdgeStaysStraight(byte coverage, byte next)
    {
        var picture = new byte[Size * Size];
        for (var y = 0; y < Size; y++)
        {
            picture.AsSpan(y * Size, 12).Fill(byte.MaxValue);
            picture[y * Size + 12] = y % 5 == 0 ? next : coverage;
        }
        var field = DistanceField.FromCoverage(picture, Size, Size, Size, Spread);
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
            {
                // Half a byte is the outline, and a pixel is a sixteenth of a byte.
                var expected = Math.Clamp(127.5f + (12 + coverage / 255f - x - 0.5f) * 255 / 16, 0, 255);
                Assert.InRange(field[y * Size + x] - expected, -2, 2);
            }
    }

    [Fact]
    public void NothingIsSeenFarFromTheLetter()
    {
        var picture = new byte[Size * Size];
        picture[12 * Size + 12] = byte.MaxValue;
        var field = DistanceField.FromCoverage(picture, Size, Size, Size, Spread);
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
                Assert.InRange(field[y * Size + x] - Math.Clamp(127.5f - (new Vector2(x - 12, y - 12).Length() - 0.5f) * 255 / 16, 0, 255), -2, 2);
    }
}
