using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.OpenApi.HollinOfUsko.Analytics.Model;

/// <summary>A level was won, lost or left.</summary>
/// <param name="GetGold">Coins from the board.</param>
/// <param name="FinalStep">Moves left before the final blast.</param>
/// <param name="BuyExtra">How often moves were bought.</param>
/// <param name="BuyHard">Crystals bought with money.</param>
/// <param name="NoMoreMoves">How often the board was shuffled.</param>
/// <param name="LevelTime">In seconds.</param>
/// <param name="TotalHammer">As the other totals: what the player owned when the level began. Endless ones are in seconds.</param>
/// <param name="UseRockets">As the other two: taken along from the window before the level.</param>
/// <param name="Match4Square">As the following: bonuses that the player set off by themselves.</param>
/// <param name="BoomerangBoomerang">As the following: pairs that the player mixed. With a rainbow, the number of its targets comes after a colon.</param>
/// <param name="Skip">How often the player turned to another window.</param>
/// <param name="FinalBlastTime">In seconds.</param>
[Event("level_finish", Forced = true, Firebase = """
    result level_id info buy_extra buy_hard use_hammer use_horizontal_booster use_vertical_booster use_shuffler golden_pass bp_points bp_progress lose_rate
    buy_boosters final_step quest_streak_level no_more_moves m3_segmentation level_start_bonuses
    """)]
public sealed record LevelFinish(
    string LevelId, string TargetType, string TargetValue, string TargetProgress, string Fps, [KindOfPlay] string Info,
    [OneOf("complete", "fail", "exit", "fail_design_error", "unknown_error")] string Result, int BuyHammer, int BuySquash, int BuyHorizontalBooster,
    int BuyVerticalBooster, int BuyShuffler, int GetGold, int GetGoldDefault, int StartingStep, int Step, int FinalStep, int BuyExtra, int BuyHard, int NoMoreMoves,
    int LevelTime, int TotalHammer, int TotalSquash, int TotalHorizontalBooster, int TotalVerticalBooster, int TotalShuffler, int TotalRockets, int TotalRainbow,
    int TotalBombs, int TotalUnlimLives, int TotalUnlimRockets, int TotalUnlimRainbow, int TotalUnlimBombs, int UseHammer, int UseSquash, int UseHorizontalBooster,
    int UseVerticalBooster, int UseShuffler, bool UseRockets, bool UseRainbow, bool UseBombs, [Key("match_4_square")] int Match4Square,
    [Key("match_4_horizontal")] int Match4Horizontal, [Key("match_4_vertical")] int Match4Vertical, [Key("match_6")] int Match6, [Key("match_7")] int Match7,
    string BoomerangBoomerang, string BoomerangRocket, string BoomerangBomb, string BoomerangRainbow, string RocketRocket, string RocketBomb, string RocketRainbow,
    string BombBomb, string Rainbow, string BombRainbow, string RainbowRainbow, IReadOnlyList<string> Perk, int Skip, string Type, int LoseRate,
    decimal FinalBlastTime, string GoldenPass, string BpPoints, string BpProgress, int AttemptNumber, string QuestStreakLevel,
    [Key("m3_segmentation")] string M3Segmentation, string LevelStartBonuses, string Error, string FieldCollected, string LevelHash,
    [FirebaseOnly] string BuyBoosters) : EventData;

/// <summary>The player has made a move. Told of the first levels only.</summary>
[Event("level_step")]
public sealed record LevelStep(
    string LevelId, string TargetType, string TargetValue, string TargetProgress, string TapInfo, string TilePositionFrom, string TilePositionTo, string TileType,
    [OneOf("classic", "league")] string Info, int Step, int StartingStep, int StepTime, int GetGold) : EventData;

/// <summary>The player has used a booster, or bought moves.</summary>
[Event("use_help", Firebase = "type level_id get_gold step starting_step tile_position info")]
public sealed record UseHelp(
    string LevelId, string TargetType, string TargetValue, string TargetProgress, [KindOfPlay] string Info, string Type, int GetGold, int Step, int StartingStep,
    string TilePosition) : EventData;

public static class LevelEvents
{
    public static void BindLevelEvents(this Container container)
    {
        container.BindEvent<OnLevelFinishedSignal>(signal => signal.Report);
        container.BindEvent<OnLevelStepSignal>(signal => new LevelStep(
            signal.Session.LevelData.LevelId, signal.Session.GetTargetTypes(), signal.Session.GetTargetValues(), signal.Session.GetTargetProgress(),
            signal.Visit.GetTaps(), $"{signal.From.x}_{signal.From.y}", $"{signal.To.x}_{signal.To.y}", signal.TileType, signal.Info, signal.Step,
            signal.Session.LevelData.TotalMoves, signal.Visit.StepTime, signal.Session.CollectedResourcesScores));
        container.BindEvent<OnUseHelpSignal>(signal => new UseHelp(
            signal.LevelId, signal.Session.GetTargetTypes(), signal.Session.GetTargetValues(), signal.Session.GetTargetProgress(), signal.Info, signal.Type,
            signal.Session.CollectedResourcesScores, signal.Session.Step, signal.Session.LevelData.TotalMoves,
            signal.TilePosition is { } place ? $"{place.x}_{place.y}" : ""));
    }
}
