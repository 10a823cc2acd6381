using NSubstitute;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Assets.Impl;
using Orvat.Framework.User;
using Orvat.HollinOfUsko.FeatureToggle;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Game.Tests.LevelWindows;

public class LevelsChartTests
{
    private const string Pools = """
        <LevelPools _defaultPoolName="default"><_levelPools>
          <Item key="default" _levels="levels/*"/><Item key="short" _levels="levels/cave_2_1"/>
        </_levelPools></LevelPools>
        """;

    /// <summary>Missing numbers, and those beyond the last, are served by the levels there are.</summary>
    [Theory]
    [InlineData("default", 0, "beach_1_1")]
    [InlineData("default", 1, "cave_2_1")]
    [InlineData("default", 2, "dunes_4_1")]
    [InlineData("default", 3, "dunes_4_1")]
    [InlineData("default", 4, "cave_2_1")]
    [InlineData("short", 0, "beach_1_1")]
    [InlineData("unknown", 1, "cave_2_1")]
    public void ThereIsAlwaysALevel(string pool, int passedLevels, string level)
    {
        using var content = Content("beach_1_1", "cave_2_1", "dunes_4_1");
        var chart = Chart(0, Guid.Empty);
        chart.SetLastCompletedLevelNumForPool(pool, passedLevels);
        Assert.Equal(level, chart.GetCurrentLevelAsset(pool)!.Name);
    }

    [Fact]
    public void AGoalKnowsItsLevelsAndAllVariantsAreUsed()
    {
        using var content = Content("beach_1_1", "beach_1_2", "beach_1_3", "cave_2_1", "dunes_3_1");
        var goal = Substitute.For<IGoal>();
        goal.NumberOfStages.Returns(3);
        goal.CurrentStage.Returns(1);
        Assert.Equal(["cave_2_1", "dunes_3_1"], Chart(1, Guid.Empty).LoadGoalNotCompletedLevelsTextAssets(goal)!.Select(level => level.Name));
        // Saves rely on it: nobody may find another level after an update.
        int[] users = [0, 2, 5];
        Assert.Equal("123", string.Concat(users.Select(user => Chart(0, new Guid(user, 7, 7, new byte[8])).GetCurrentLevelAssetFromMain()!.Name[^1])));
    }

    private static TestContent Content(params string[] levels) =>
        new([("pools.xml", Pools), .. levels.Append("cave_2_1").Distinct().Select(level => ($"levels/{level}.json", "{}"))]);

    private static LevelsChartModule Chart(int passedLevels, Guid user)
    {
        var progress = Substitute.For<IGameProgressData>();
        progress.PassedLevels.Returns(new ReactiveProperty<int>(passedLevels));
        var userData = Substitute.For<IUserData>();
        userData.UserId.Returns(user);
        return new LevelsChartModule(
            Substitute.For<IMatch3Module>(), new AssetsDatabaseProvider(), Assets.Load<LevelPools>("pools")!, userData, progress, Substitute.For<ISaveStateProvider>(),
            new MockFeatureToggle());
    }
}
