using Orvat.Framework;

namespace Game.Tests.Framework;

public sealed class UtilityTests
{
    [Fact]
    public void VersionsAreComparedByTheirNumbers()
    {
        string?[] rising = [null, "1.2", "1.2.0", "1.9.3", "1.10", "2.0.15", "2.1", "2.1.0.9", " 2 . +1 .1"];
        var versions = Array.ConvertAll(rising, text => new GameVersion(text));
        for (var i = 1; i < versions.Length; i++)
            Assert.True(versions[i - 1] < versions[i] && versions[i] > versions[i - 1] && versions[i] != versions[i - 1], rising[i]);
        Assert.Equal(new GameVersion("2.1.0"), new GameVersion("2.1.0.9"));
    }

    [Theory]
    [InlineData("3")]
    [InlineData("1.x")]
    [InlineData("1.99999999999")]
    public void AnUnreadableVersionFromOutsideCountsAsNone(string text)
    {
        using var log = new LogLines();
        Assert.ThrowsAny<Exception>(() => new GameVersion(text));
        Assert.Equal(new GameVersion(""), GameVersion.ReadOrEmpty(text));
        Assert.Single(log.Lines);
    }

    [Fact]
    public void EnumerationsAreConvertedBothWays()
    {
        Assert.Equal((1, Selector.AutocompleteControl), (EnumConverter<Selector>.ToInt("AutocompleteControl"), EnumConverter<Selector>.ToEnum("1")));
        Assert.Null(EnumConverter<Selector>.ToString(9));
        Assert.Equal((Selector)9, EnumConverter<Selector>.ToEnum(9));
        Assert.Throws<ArgumentException>(() => EnumConverter<Selector>.ToEnum("autocompletecontrol"));
    }

    [Theory]
    [InlineData(3, 125, 1, 380)]
    [InlineData(3, 115, 1, 340)]
    [InlineData(100_000, 100_000, 3, 10_000_000_000)]
    public void ProductsAreRounded(int a, int b, int digits, double rounded) =>
        Assert.Equal(rounded, MathExtension.RoundWholeNumber(a, b, digits));

    [Fact]
    public void RecordsAreComparedByTheirProperties()
    {
        var a = new Dish("soup", 3);
        Assert.True(CompareExtensions.IsEqualFields(a, new Dish("soup", 3)));
        Assert.True(CompareExtensions.IsEqualFields<Dish>(null, null));
        Assert.False(CompareExtensions.IsEqualFields<object>(a, new { Name = "soup", Price = 3 }));
        Assert.Equal([new("Price", 3, 4)], CompareExtensions.GetDiff(a, new Dish("soup", 4)));
    }

    [Fact]
    public void APathIsSmoothedBetweenItsEnds()
    {
        Vector3[] corner = [Vector3.Zero, new(4, 0, 0), new(4, 4, 0)];

        var curve = CurveUtils.SmoothCurve(corner, 2.5f);
        Assert.Equal(6, curve.Count);
        Assert.Equal((corner[0], corner[2]), (curve[0], curve[^1]));
        Assert.Equal(new Vector3(3, 1, 0), CurveUtils.SmoothCurve(corner, 1)[1]);
        Assert.Empty(CurveUtils.SmoothCurve(corner, 0.5f));

        Assert.Equal([corner[0], new(3, 0, 0), new(4, 1, 0), corner[2]], CurveUtils.ChaikinCurve(corner));
    }

    private sealed class Dish(string name, int price)
    {
        public string Name { get; } = name;

        public int Price { get; } = price;
    }
}
