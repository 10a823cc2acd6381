/*
 * Tests the rules that make levels easier or harder by how often the player loses. Loading and
 * resolving are tested on rules written here, and the validator on those and on the ones delivered
 * with the game. FiveWinsDecideHowManyMovesThereAre runs the service itself, from recorded tries
 * to the number of moves in a level.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.M3Segmentation.Validation;

namespace Game.Tests.LevelWindows;

public sealed class SegmentationTests : GameTest
{
    private const string Rolling = """
        {"version": 2, "default": "normal", "switch_type": "wins", "count": 5, "window_mode": "rolling", "segments": ["easy", "normal", "hard"],
         "level_easy": 0, "level_hard": 8, "level_extrahard": -1, "bands": [{"level": 200, "high": 50}, {"level": 100, "high": 60, "low": 30}]}
        """;

    /// <summary>
    /// Levels 7 and 10 fall into the band up to 100: from 60 per cent lost on it is easy, below 30
    /// hard, between them normal. Hard starts at level 8, so level 7 stays normal at 29.9. Level
    /// 150 falls into the band up to 200, which has no low bound, so hard returns to normal even at
    /// 0. A segment missing from the list, such as extrahard, is kept.
    /// </summary>
    [Theory]
    [InlineData("normal", 60, 10, "easy")]
    [InlineData("normal", 59.9, 10, "normal")]
    [InlineData("normal", 30, 10, "normal")]
    [InlineData("normal", 29.9, 10, "hard")]
    [InlineData("normal", 29.9, 7, "normal")]
    [InlineData("easy", 59.9, 10, "normal")]
    [InlineData("easy", 60, 10, "easy")]
    [InlineData("hard", 30, 10, "normal")]
    [InlineData("hard", 29.9, 10, "hard")]
    [InlineData("hard", 0, 150, "normal")]
    [InlineData("extrahard", 0, 10, "extrahard")]
    public void WhoLosesOftenHasItEasier(string current, float lossRate, int level, string resolved)
    {
        var config = Match3SegmentationConfig.Load(Rolling)!;
        Assert.True(config.TryGetBand(level, out var band));
        Assert.True(M3SegmentExtensions.TryParseSegmentId(current, out var segment));
        Assert.Equal(resolved, SegmentResolver.Resolve(segment, lossRate, band, level, config).ToSegmentId());
    }

    [Fact]
    public void TheFirstFormIsStillRead()
    {
        var config = Match3SegmentationConfig.Load("""
            {"groups": [{"level": 300, "stages": [{"current": "normal", "transitions": [{"loss_rate": 30}, {"loss_rate": 60}, {"loss_rate": 0}]}]},
                        {"level": 100, "stages": [{"current": "easy"}, {"current": "normal", "transitions": [{"loss_rate": 70}, {"loss_rate": 0}]}]}]}
            """)!;
        // Bands come out ordered by level, though the document lists 300 first. The rates of the
        // normal stage become the bounds: 60 and 30 for level 300, while level 100 has just 70 and
        // therefore no low bound.
        Assert.Equal([new SegmentBand(100, 70, null), new SegmentBand(300, 60, 30)], config.Bands);
        Assert.Equal((100, 300, -1, false), (config.LevelEasy, config.LevelHard, config.LevelExtraHard, config.IsRolling));
    }

    [Theory]
    [InlineData("""{"version": 2, "default": "normal", "segments": ["Easy"], "bands": []}""")]
    [InlineData("""{"version": 2, "default": "normal", "segments": ["easy"]}""")]
    [InlineData("{")]
    public void AFaultyDocumentIsRefusedAsAWhole(string json)
    {
        // The host is told not to throw for logged exceptions, so the test can get as far as the
        // null result.
        Host.ThrowsLoggedExceptions = false;
        Assert.Null(Match3SegmentationConfig.Load(json));
    }

    [Fact]
    public void FiveWinsDecideHowManyMovesThereAre()
    {
        Host.StepUntil(() => Services.TryResolve<ILevelsBalanceProvider>(out _));
        var segmentation = Services.Resolve<IMatch3Segmentation>();
        var usual = Moves();
        // Two losses before each of five wins make 10 lost out of 15 tries, about 67 per cent,
        // which moves the player to easy and adds 3 moves.
        Play(losses: 2);
        Assert.Equal(("easy", usual + 3), (segmentation.GetCurrentSegment(), Moves()));
        Play(losses: 0);
        Assert.Equal(("normal", usual), (segmentation.GetCurrentSegment(), Moves()));

        void Play(int losses)
        {
            for (var win = 0; win < 5; win++)
            {
                // Starts one try more than there are losses; the last one is the try that WinLevel
                // then closes.
                for (var attempt = 0; attempt <= losses; attempt++)
                    segmentation.StartLevel("meadow_1_1");
                segmentation.WinLevel("meadow_1_1");
            }
        }
    }

    private static int Moves() =>
        Services.Resolve<ILevelsBalanceProvider>().TryGetLevelBalanceFromMain("meadow_1_1", out var balance) ? balance.MovesCount : 0;

    [Fact]
    public void TheRulesThatCameWithTheGameAreSound()
    {
        var (errors, warnings) = Validate(Assets.Load<TextAsset>("match3/segmentation-rules")!.Text);
        Assert.Empty(errors.Concat(warnings));
    }

    [Fact]
    public void RulesThatNobodyCanWantAreNamed()
    {
        var (errors, warnings) = Validate("""
            {"version": 2, "default": "extrahard", "switch_type": "wins", "window_mode": "rolling", "count": 0, "segments": ["normal", "easy", "easy"],
             "level_normal": 5, "level_easy": 3, "level_hard": 2, "level_extrahard": 1, "bands": [{"level": 9, "high": 40, "low": 40}, {"level": 9, "high": 1}]}
            """);
        // The counts are exact, so adding or dropping a check in the validator means adjusting
        // them here.
        Assert.Equal(10, errors.Count);
        Assert.Single(warnings);
    }

    private static (IReadOnlyList<string> Errors, IReadOnlyList<string> Warnings) Validate(string rules)
    {
        var result = Match3SegmentationConfigValidator.ValidateConfig(Match3SegmentationConfig.Load(rules));
        return (result.Errors, result.Warnings);
    }
}
