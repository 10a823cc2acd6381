/*
 * Pins down the grid arithmetic of the match-3 engine: Int2 cells with their text form, orders and
 * radii, the sides with their offsets, and rectangular areas. In these tests y grows upwards, so
 * the top row has the greatest y, and angles run counter-clockwise from the right. The tests share
 * no state and call the code directly.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Scripts.Utility;

namespace Game.Tests.Match3Engine;

public class CellTests
{
    /// <summary>
    /// The cell may stand anywhere in the text, and blanks may follow the comma. The least int
    /// shows that the sign is read together with the digits, since 2147483648 alone would overflow.
    /// </summary>
    [Theory]
    [InlineData("(3,-1)", 3, -1)]
    [InlineData("x=(7,  -2) y", 7, -2)]
    [InlineData("(-2147483648, -2147483648)", int.MinValue, int.MinValue)]
    public void ACellIsReadFromText(string text, int x, int y)
    {
        Assert.Equal(new Int2(x, y), Int2.Parse(text));
        Assert.Equal(new Int2(x, y), Int2.Parse(new Int2(x, y).ToString()));
    }

    /// <summary>
    /// A blank after the bracket breaks the format, and a number too big for an int ends in the
    /// same FormatException, not in an OverflowException.
    /// </summary>
    [Theory]
    [InlineData("( 3,4)")]
    [InlineData("(99999999999,1)")]
    public void OtherTextIsNoCell(string text)
    {
        var error = Assert.Throws<FormatException>(() => Int2.Parse(text));
        Assert.Equal($"Can't to parse \"{text}\" to int2 format. It must have next format: (int,int)", error.Message);
    }

    [Fact]
    public void CellsAreOrderedByRowsWithTheUndefinedOneFirst()
    {
        Int2[] cells = [new(1, 1), new(0, 1), Int2.Undefined, new(5, 0), new(1, -3)];
        // y decides first and x only breaks ties, so (5, 0) comes before (0, 1).
        Assert.Equal([Int2.Undefined, new(1, -3), new(5, 0), new(0, 1), new(1, 1)], cells.Order());
        Assert.Equal(0, Int2.Undefined.CompareTo(Int2.Undefined));
    }

    [Fact]
    public void CellsAreReadFromTheTopOrTheBottom()
    {
        Int2[] field = [new(0, 0), new(0, 1), new(1, 0), new(1, 1)];
        Assert.Equal([new(0, 1), new(1, 1), new(0, 0), new(1, 0)], field.Order(new Int2TopLeftComparer()));
        Assert.Equal([new(0, 0), new(1, 0), new(0, 1), new(1, 1)], field.Order(new Int2BottomLeftComparer()));
    }

    [Fact]
    public void DiagonalsCountOnlyWhenAskedFor()
    {
        Assert.True(Int2.Zero.IsInRadius(new Int2(2, 2), 2, true));
        Assert.False(Int2.Zero.IsInRadius(new Int2(2, 2), 2, false));
        // With diagonals, radius 5 gives the length of (5, 5), the root of 50, while radius 3
        // gives the rounded 4.24 and not the exact root of 18.
        Assert.Equal([0, 4.24f, MathF.Sqrt(50)], new[] { 0, 3, 5 }.Select(radius => Int2.GetFloatRadius(radius, true)));
        Assert.Equal(3, Int2.GetFloatRadius(3, false));
    }

    [Fact]
    public void SidesAndOffsetsMatch()
    {
        foreach (var side in SideUtils.All)
        {
            var offset = SideUtils.ToInt2(side);
            Assert.Equal(side, SideUtils.ToSide(offset * 3));
            Assert.Equal(-offset, SideUtils.ToInt2(SideUtils.Mirror(side)));
            Assert.Equal(new Int2(offset.x, 0), SideUtils.ToInt2(SideUtils.Horizontal(side)));
            Assert.Equal(new Int2(0, offset.y), SideUtils.ToInt2(SideUtils.Vertical(side)));

            // Rounding lifts the 0.707 of a diagonal to 1, so cosine and sine give back the
            // offset.
            var angle = SideUtils.ToAngle(side) * Math.PI / 180;
            Assert.Equal(offset, new Int2((int)Math.Round(Math.Cos(angle)), (int)Math.Round(Math.Sin(angle))));
        }
        Assert.Equal(Side.BottomRight, SideUtils.ToSide(new Int2(5, -2)));
        Assert.Equal(Side.Null, SideUtils.ToSide(Int2.Zero));
        Assert.Equal(Int2.Zero, SideUtils.ToInt2(Side.Null));
    }

    /// <summary>
    /// One step is 45 degrees and eight make a full turn, so -9 ends where -1 does and 10 where 2
    /// does.
    /// </summary>
    [Theory]
    [InlineData(Side.Right, 2, Side.Top)]
    [InlineData(Side.Right, -1, Side.BottomRight)]
    [InlineData(Side.Right, -9, Side.BottomRight)]
    [InlineData(Side.Top, 10, Side.Left)]
    [InlineData(Side.BottomRight, 1, Side.Right)]
    [InlineData(Side.Null, 0, Side.Null)]
    public void PositiveStepsTurnCounterClockwise(Side side, int steps, Side turned) =>
        Assert.Equal(turned, SideUtils.Rotate(side, steps));

    [Fact]
    public void AnAreaListsItsCellsColumnByColumn()
    {
        var area = new Area(new Int2(2, 3), new Int2(3, 2));
        Assert.Equal([new(2, 3), new(2, 4), new(3, 3), new(3, 4), new(4, 3), new(4, 4)], area.GetPoints());
        // The far edge is exclusive: a start of 2 and a width of 3 cover x = 2 to 4.
        Assert.True(area.IsItInclude(new Int2(4, 4)) && !area.IsItInclude(new Int2(5, 4)));
        Assert.True(area == new Area(new Int2(2, 3), new Int2(3, 2)) && area != null);

        var empty = new Area(Int2.Zero, new Int2(0, 3));
        Assert.Empty(empty.GetPoints());
        Assert.False(empty.IsItInclude(Int2.Zero));
    }

    [Fact]
    public void AreasThatShareAColumnIntersect()
    {
        var wide = new Int2(2, 1);
        // Widths of 2 from x = 0 and from x = 1 overlap in column 1.
        Assert.True(new Area(Int2.Zero, wide).IsItIntersect(new Area(Int2.Right, wide)));
        Assert.False(new Area().IsItIntersect(new Area(Int2.Right)));
    }
}
