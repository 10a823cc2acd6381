using Orvat.HollinOfUsko.Saver.Data;

namespace Game.Tests.Saves;

public sealed class SegmentationSaveTests
{
    private readonly Match3SegmentationSave _save = new();

    [Theory]
    [InlineData("forest_1_1", 100)]
    [InlineData("forest_100_1", 100)]
    [InlineData("forest_101_1", 200)]
    [InlineData("tutorial", 0)]
    public void AHundredLevelsShareABucket(string levelId, int key)
    {
        _save.AddStartLevel(levelId, windowSize: 3);
        Assert.Equal(new Match3SegmentationData { Level = key, StartCount = 1 }, Assert.Single(_save.Data).Value);
    }

    [Fact]
    public void ABucketClosesOnceItHasItsWins()
    {
        for (var i = 0; i < 3; i++)
        {
            _save.AddStartLevel("forest_7_1", windowSize: 2);
            _save.AddWinLevel("forest_7_1", windowSize: 2);
        }
        Assert.Equal(new Match3SegmentationData { Level = 100, StartCount = 2, WinCount = 2 }, _save.GetWindowSnapshot("forest_8_1"));
    }

    [Fact]
    public void TheListMarksTheLatestAttemptAsWon()
    {
        using var log = new LogLines();
        _save.EnsureSaveFormat("rolling");
        _save.AddWinLevel("forest_7_1", windowSize: 2);
        Assert.Equal(["#Match3Segmentation# WinLevel without prior StartLevel in rolling window"], log.Lines);

        _save.AddStartLevel("forest_7_1", windowSize: 2);
        _save.AddStartLevel("forest_7_1", windowSize: 2);
        _save.AddWinLevel("forest_7_1", windowSize: 2);
        var counts = _save.AddWinLevel("forest_7_1", windowSize: 2);

        Assert.Equal([false, true], _save.RollingAttemptWins);
        Assert.Equal(new Match3SegmentationData { Level = 7, StartCount = 2, WinCount = 1 }, counts);
    }

    [Theory]
    [InlineData(0, "rolling", 1, "extrahard", 0)]
    [InlineData(1, "bucket", 0, "hard", 0)]
    [InlineData(1, "rolling", 1, "extrahard", 1)]
    [InlineData(2, "rolling", 1, "extrahard", 1)]
    public void AChangeOfFormatStartsCountingAnew(int format, string mode, int newFormat, string newSegment, int countsLeft)
    {
        _save.SaveFormat = format;
        _save.CurrentSegment = "extrahard";
        _save.RollingAttemptWins.Add(true);
        _save.GetOrAddRange(100);

        _save.EnsureSaveFormat(mode);

        Assert.Equal((newFormat, newSegment), (_save.SaveFormat, _save.CurrentSegment));
        Assert.Equal((countsLeft, countsLeft), (_save.RollingAttemptWins.Count, _save.Data.Count));
    }
}
