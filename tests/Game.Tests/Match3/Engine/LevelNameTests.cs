/*
 * Checks three kinds of text made for or from a level: the numbers in its name, the hash of its
 * content and the labels for whatever keeps the field busy. Bad input must give a fallback instead
 * of an exception.
 */
using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.DeveVudodad.Match3.Impl;

namespace Game.Tests.Match3Engine;

public sealed class LevelNameTests : IDisposable
{
    private readonly LogLines _log = new();

    public void Dispose() => _log.Dispose();

    [Theory]
    [InlineData("forest_12_3", 12, 3)]
    [InlineData("a_b_12_3", 12, 3)]
    [InlineData("level12", -1, -1)]
    [InlineData("x__", -1, -1)]
    [InlineData(null, -1, -1)]
    public void TheLastTwoNumbersOfANameCount(string? name, int number, int variant)
    {
        Assert.Equal(number, LevelDataFromNameProvider.GetLevelIntData(name, LevelDataFromNameProvider.LEVEL_NUM_REGEX_GROUP, -1));
        Assert.Equal(variant, LevelDataFromNameProvider.GetLevelVariant(name, -1));
        // Both calls above fail on such a name, and each logs a line of its own.
        Assert.Equal(number < 0 ? 2 : 0, _log.Lines.Count);
    }

    [Fact]
    public void ALevelsHashNamesItsFileAndMoves()
    {
        // Ten hex digits of the MD5 of "abc", followed by the number of moves.
        Assert.Equal("900150983c__25", LevelContentHash.Build(new TextAsset("level", "abc"u8.ToArray()), 25));
        Assert.Equal("", LevelContentHash.Compute([]));
        Assert.Equal("", LevelContentHash.Build(null, 25));
    }

    [Fact]
    public void WhoeverKeepsTheFieldBusyHasALabel()
    {
        var destroyed = new SceneObject("Flight");
        Assert.Equal("Flight", Match3AnalyticsActivitySuffix.Format(destroyed));
        // From here on the object's name is no longer used, and its type name takes the place.
        destroyed.DestroyNow();
        Assert.Equal("SceneObject", Match3AnalyticsActivitySuffix.Format(destroyed));
        Assert.Equal("goal_effect_delay", Match3AnalyticsActivitySuffix.Format("goal+effect delay"));
        Assert.Equal(["unknown", "unknown"], [Match3AnalyticsActivitySuffix.Format(null), Match3AnalyticsActivitySuffix.Format("")]);
    }
}
