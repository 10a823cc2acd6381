/*
 * Covers where a level's number of moves comes from: the balance configuration, the game's own
 * content and the extra moves granted after fails. The first and last tests write small content
 * files and load them through Assets, while the middle one reads the real content.
 */
using NSubstitute;
using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.Perks;
using R3;
using Workbench;

namespace Game.Tests.Match3Engine;

public class LevelBalanceTests
{
    /// <summary>
    /// The lookup falls back in steps. "beach" is missing from "spring" and so takes 21 from the
    /// default balance "usual"; without a balance id "cliff" takes 20 from there too. An unknown
    /// segment or a name in other case finds nothing and ends at the 7 of _defaultLevelBalance.
    /// </summary>
    [Theory]
    [InlineData("cliff", "spring", "new", 30)]
    [InlineData("cliff", null, "new", 20)]
    [InlineData("beach", "spring", "new", 21)]
    [InlineData("cliff", "spring", "old", 7)]
    [InlineData("Cliff", "spring", "new", 7)]
    public void ALevelNotListedInABalanceHasThatOfTheDefaultOne(string level, string? balance, string segment, int moves)
    {
        using var content = new TestContent(
            ("spring.xml", Segment(("cliff", 30))),
            ("usual.xml", Segment(("cliff", 20), ("beach", 21))),
            ("balances.xml", """
                <LevelsBalanceConfig _defaultBalanceId="usual">
                  <_defaultLevelBalance movesCount="7"/>
                  <_balances>
                    <Item _balanceId="spring"><_balanceSegments><Item key="new" value="spring"/></_balanceSegments></Item>
                    <Item _balanceId="usual"><_balanceSegments><Item key="new" value="usual"/></_balanceSegments></Item>
                  </_balances>
                </LevelsBalanceConfig>
                """));
        var config = Assets.Load<LevelsBalanceConfig>("balances")!;
        // Only the last fallback has 7 moves, so that number also tells that the method must
        // return false, although it still fills in a balance.
        Assert.Equal(moves != 7, config.TryGetLevelBalance(level, out var found, balance, segment));
        Assert.Equal(moves, found.MovesCount);

        static string Segment(params (string Name, int Moves)[] levels) =>
            $"""<LevelsBalanceSegment><_levelsBalance>{string.Concat(levels.Select(level =>
                $"""<Item levelName="{level.Name}"><levelBalance movesCount="{level.Moves}"/></Item>"""))}</_levelsBalance></LevelsBalanceSegment>""";
    }

    [Fact]
    public void EveryLevelOfTheGameHasItsMoves()
    {
        WorkbenchComponents.Use();
        using var host = new HeadlessHost();
        var moves = Assets.Load<LevelsBalanceSegment>("match3/level-moves")!;
        // Assert.All goes through the whole default pool and reports each failing level, so one
        // run names all the missing entries.
        Assert.All(
            Assets.Load<LevelPools>("match3/level-pools")!.GetDefaultPool()!.Levels,
            level => Assert.True(moves.TryGetLevelBalance(level.Name, out _), $"{level.Name} has no entry in content/match3/level-moves"));
    }

    /// <summary>
    /// The entry with the highest FailsCount not above the fails applies: 5 fails reach the entry
    /// for 4 and give 3 moves, 10 fails stay at the last entry with 5, and 1 fail reaches none.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 3)]
    [InlineData(10, 5)]
    public void FurtherMovesComeWithFailsOnceTheirStageIsReached(int fails, int moves)
    {
        using var content = new TestContent(("fails.xml", """<ExtraMovesByFailsResourcesData _extraMovesConfigJsonReference="moves"/>"""), ("moves.json", """
            {"IsExtraMovesLogicEnabled": true, "StartedLevel": 4, "ExtraMovesByLevelFailsData": [
                {"FailsCount": 2, "ExtraMovesCount": 1}, {"FailsCount": 4, "ExtraMovesCount": 3}, {"FailsCount": 6, "ExtraMovesCount": 5}]}
            """));
        // Starts one below StartedLevel, so the module must first give nothing and then follow the
        // change of the stage without being initialized again.
        var stage = new ReactiveProperty<int>(3);
        var chart = Substitute.For<ILevelsChart>();
        chart.MainGameStage.Returns(stage);
        using var module = new ExtraMovesByFailsModule(Assets.Load<ExtraMovesByFailsResourcesData>("fails")!, chart, Substitute.For<IPerks>());
        module.Initialize();

        Assert.Equal(0, module.GetExtraMovesByFailsCount(fails));
        stage.Value = 4;
        Assert.Equal(moves, module.GetExtraMovesByFailsCount(fails));
    }
}
