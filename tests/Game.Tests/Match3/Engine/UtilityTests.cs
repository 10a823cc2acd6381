using System.Globalization;
using Orvat.DeveVudodad.Match3.Impl.Core;
using FloatRange = Orvat.DeveVudodad.Match3.Impl.Core.FloatRange;

namespace Game.Tests.Match3Engine;

public sealed class UtilityTests : IDisposable
{
    private readonly LogLines _log = new();

    public void Dispose() => _log.Dispose();

    [Theory]
    [InlineData("[1 .. 5)", "[1 .. 5)")]
    [InlineData("(1..2]", "(1 .. 2]")]
    [InlineData("0.5 .. 2", "[0.5 .. 2]")]
    [InlineData(".. 3", "[-3.4028235E+38 .. 3]")]
    [InlineData("7", "[7 .. 7]")]
    [InlineData("-2", "[0 .. 0]")]
    [InlineData("1.2.3", "[0 .. 0]")]
    public void ARangeIsReadFromTextInAnyCountry(string text, string range)
    {
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            Assert.Equal(range, FloatRange.Parse(text).ToString());
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    [Fact]
    public void BoundsBelongToARangeOrNot()
    {
        var range = new FloatRange(1, 2, isMinIncluded: false);
        Assert.Equal([false, true, true, false], new[] { 1, 1.5f, 2, 2.5f }.Select(range.IsInRange));
        Assert.Empty(_log.Lines);
        Assert.False(new FloatRange(3, 1).IsInRange(2));
        Assert.Single(_log.Lines);
    }

    [Fact]
    public void AWholeRangeMayBeGivenBackwards()
    {
        var range = new IntRange(5, 2);
        Assert.Equal([2, 3, 4, 5], range);
        Assert.Equal((5, 2, 4), (range.Lerp(0), range.Lerp(1), range.Count));
        Assert.True(range.IsInRange(2) && !range.IsInRange(6));
        Assert.Equal("(10,20)", IntRange.Parse("abc(10,20)def").ToString());
        Assert.Throws<FormatException>(() => IntRange.Parse("(3, 4)"));
        Assert.Throws<FormatException>(() => IntRange.Parse("(-1,4)"));
    }

    [Fact]
    public void ASeedRepeatsItsNumbersAndAKeyItsOwn()
    {
        var one = new URandom(42);
        var other = new URandom(42);
        var keyed = one.Range(0, 1000, "daily");
        var drawn = Enumerable.Range(0, 1000).Select(_ => one.Range(9, 0)).ToList();
        Assert.Equal(drawn, Enumerable.Range(0, 1000).Select(_ => other.Range(0, 9)));
        Assert.Equal(Enumerable.Range(0, 10), drawn.Distinct().Order());
        Assert.Equal(keyed, one.Range(0, 1000, "daily"));
        Assert.Equal(keyed, other.Range(0, 1000, "daily"));

        // Both must not differ from run to run.
        Assert.Equal(-146392, new URandom(1).GetSeed());
        Assert.Equal(-3895961, URandom.GetCode("daily"));
    }

    [Fact]
    public void AccessIsGrantedOnceInAnInterval()
    {
        var access = new DelayedAccess(60);
        Assert.Equal([true, false], [access.GetAccess(), access.GetAccess()]);
        access.Break();
        Assert.True(access.GetAccess());
        Assert.False(new DelayedAccess(60, fromThisMoment: true).GetAccess());
        Assert.False(new DelayedAccess(0).GetAccess());
    }

    [Fact]
    public void RandomPicksAreDifferentElements()
    {
        int[] items = [1, 2, 3, 4, 5];
        for (var i = 0; i < 50; i++)
        {
            Assert.Equal(2, items.GetRandom(2).Distinct().Intersect(items).Count());
            Assert.All(items.Unsort().Zip(items), pair => Assert.NotEqual(pair.First, pair.Second));
            Assert.All(items.Unsort(new URandom(i)).Zip(items), pair => Assert.NotEqual(pair.First, pair.Second));
        }
        Assert.Equal(items, items.GetRandom(5));
        Assert.Equal(items, items.GetRandom(9));
        Assert.Empty(items.GetRandom(-1));
        Assert.Equal(0, Array.Empty<int>().GetRandom());
    }

    [Fact]
    public void TheFirstOfEqualKeysWins()
    {
        (string name, int key)[] items = [("a", 3), ("b", 7), ("c", 7), ("d", 3)];
        Assert.Equal(("b", "a"), (items.GetMax(item => item.key).name, items.GetMin(item => item.key).name));
        Assert.Null(new[] { "only" }.GetMin(_ => int.MaxValue));
    }

    [Fact]
    public void PairsIgnoreTheirOrder()
    {
        var pair = new StringPair("a", "b");
        Assert.True(pair == pair.GetReversedCopy());
        Assert.Equal(2, new HashSet<StringPair> { pair, pair.GetReversedCopy() }.Count);
        Assert.Single(new HashSet<Pair<string>> { new("a", "b"), new("b", "a") });
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0, 2, 90)]
    [InlineData(-1, -1, 225)]
    [InlineData(0, -3, 270)]
    [InlineData(0, 0, 0)]
    public void AnglesRunCounterClockwiseFromTheRight(float x, float y, float angle)
    {
        var vector = new Vector2(x, y);
        Assert.Equal(angle, vector.Angle(), 3);
        Assert.True((new Vector2(vector.Length(), 0).Rotate(angle) - vector).Length() < 0.001f);
    }

    [Theory]
    [InlineData(2, 2, 4, 4, true)]
    [InlineData(3, 0, 4, 1, false)]
    [InlineData(-5, 1, 9, 1, true)]
    public void RectanglesCrossWhereTheyShareACell(int left, int bottom, int right, int top, bool cross) =>
        Assert.Equal(cross, Utils.IsRectsCrossed(Int2.Zero, new Int2(2, 2), new Int2(left, bottom), new Int2(right, top)));
}
