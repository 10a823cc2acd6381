using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class LevelFilesTests : HostTest
{
    [Fact]
    public void NoTwoLevelsHaveOneNumber()
    {
        var levels = Assets.Load<Match3ResourcesProvider>("match3/resources")!.GetAllLevelIds();
        var shared = levels.GroupBy(level => LevelDataFromNameProvider.GetLevelNumber(level, 0))
            .Where(same => same.Select(level => level[..level.LastIndexOf('_')]).Distinct().Count() > 1);
        Assert.Empty(shared.Select(same => string.Join(", ", same)));
    }
}
