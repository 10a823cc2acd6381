using Orvat.HollinOfUsko.LevelsChart.Impl;

namespace Game.Tests.Match3;

public sealed class LevelFilesTests : HostTest
{
    [Fact]
    public void NoTwoLevelsOfAPoolHaveOneNumber()
    {
        var pools = Assets.Load<LevelPools>("match3/level-pools")!;
        var shared = pools.LevelPoolsIds.SelectMany(pool => pools.GetPool(pool)!.Levels.GroupBy(level => level.LevelNum))
            .Where(same => same.Select(level => level.Name[..level.Name.LastIndexOf('_')]).Distinct().Count() > 1);
        Assert.Empty(shared.Select(same => string.Join(", ", same.Select(level => level.Name))));
    }

    /// <summary>Saves and balances know levels by their names.</summary>
    [Fact]
    public void NoTwoLevelsHaveOneName()
    {
        var pools = Assets.Load<LevelPools>("match3/level-pools")!;
        var names = pools.LevelPoolsIds.SelectMany(pool => pools.GetPool(pool)!.Levels).Select(level => level.Name).ToList();
        Assert.Equal(names.Distinct(), names);
    }
}
