namespace Game.Tests.Match3;

public sealed class LevelReadingTests : LevelTest
{
    /// <summary>Players notice nothing more than a hitch in the middle of a level.</summary>
    [Theory]
    [InlineData("drums_35_1")]
    [InlineData("kettles_44_1")]
    [InlineData("compass_90_1")]
    public void WhatALevelMayShowIsReadBeforeTheFirstMove(string level)
    {
        Start(level);
        Host.Step(60);
        var known = ReadTemplates();
        PlayToEnd();
        Assert.Equal(known, ReadTemplates());
    }

    [Fact]
    public void PiecesThatALevelLacksAreNotRead()
    {
        Start("meadow_1_1");
        Assert.DoesNotContain(ReadTemplates(), id => id.StartsWith("match3/gnomes/", StringComparison.Ordinal));
    }

    private static string[] ReadTemplates() =>
        [.. Assets.Entries.Where(entry => entry.Kind == ContentKind.Template && Assets.IsLoaded(entry.Id)).Select(entry => entry.Id)];
}
