using Orvat.DeveVudodad.Cascades;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.M3Segmentation;
using Orvat.HollinOfUsko.Perks;
using Orvat.HollinOfUsko.Perks.Data;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Reports how a level has ended, and all that was counted until then.</summary>
public sealed class LevelFinishSignalSender(
    IMatch3Module match3Module, Match3SceneSubmodule scene, LevelFinishDataCollector collector, StandingAtLevelStart start, BonusActivationDataCollector bonuses,
    SignalBus signalBus, ISideCharacterQuestsLauncher sideQuests, IMatch3Segmentation segmentation, ILoseRateProvider loseRate, IPerks perks,
    ICascadeCounter? cascade = null) : IInitializable, IDisposable
{
    public void Initialize()
    {
        match3Module.OnSessionWin += ReportWin;
        match3Module.OnSessionFail += ReportFail;
    }

    public void Dispose()
    {
        match3Module.OnSessionWin -= ReportWin;
        match3Module.OnSessionFail -= ReportFail;
    }

    private void ReportWin(ILevelSession session) => Report(session, "complete", error: "", cascade?.GetFieldCollectedJson() ?? "");

    private void ReportFail(ILevelSession session) => Report(
        session,
        match3Module.WasLastLevelFailedByDesignError ? "fail_design_error"
            : match3Module.WasLastLevelFailedByUnknownError ? "unknown_error"
            : match3Module.IsPlayerSurrenderInLastLevelSession ? "exit"
            : "fail",
        match3Module.LastSessionFailFieldActivityReason, fieldCollected: "");

    private void Report(ILevelSession session, string result, string error, string fieldCollected)
    {
        var (level, counts) = (session.LevelData, collector.Counts);
        signalBus.Fire(new OnLevelFinishedSignal(
            new LevelFinish(
                LevelId: sideQuests.GetReportedId(level.LevelId),
                session.GetTargetTypes(),
                session.GetTargetValues(),
                session.GetTargetProgress(),
                Fps: counts.FpsData?.ToAnalyticsValue() ?? "",
                Info: sideQuests.GetKindOfPlay(start.IsLeague),
                result,
                Bought(TokenId.HammerBooster),
                Bought(TokenId.SquashBooster),
                Bought(TokenId.HorizontalBooster),
                Bought(TokenId.VerticalBooster),
                Bought(TokenId.Shuffler),
                GetGold: session.CollectedResourcesScores + session.CollectedScoresByBomb,
                GetGoldDefault: 0,
                StartingStep: level.TotalMoves,
                session.Step,
                FinalStep: counts.MovesBeforeBlast ?? session.Moves.CurrentValue,
                BuyExtra: session.ProlongationCount,
                BuyHard: counts.Crystals,
                NoMoreMoves: counts.Shuffles,
                LevelTime: counts.Seconds,
                start.Owned(TokenId.HammerBooster),
                start.Owned(TokenId.SquashBooster),
                start.Owned(TokenId.HorizontalBooster),
                start.Owned(TokenId.VerticalBooster),
                start.Owned(TokenId.Shuffler),
                start.Owned(TokenId.Rocket),
                start.Owned(TokenId.ChargingBonus),
                start.Owned(TokenId.Bomb),
                start.Owned(TokenId.LivesUnlimited),
                start.Owned(TokenId.RocketUnlimited),
                start.Owned(TokenId.ChargingBonusUnlimited),
                start.Owned(TokenId.BombUnlimited),
                Used(TokenId.HammerBooster),
                Used(TokenId.SquashBooster),
                Used(TokenId.HorizontalBooster),
                Used(TokenId.VerticalBooster),
                Used(TokenId.Shuffler),
                UseRockets: counts.TakenAlong.Contains(TokenId.Rocket),
                UseRainbow: counts.TakenAlong.Contains(TokenId.ChargingBonus),
                UseBombs: counts.TakenAlong.Contains(TokenId.Bomb),
                Match4Square: bonuses.ActivatedBoomerangs,
                Match4Horizontal: bonuses.ActivatedHorizontalRockets,
                Match4Vertical: bonuses.ActivatedVerticalRockets,
                Match6: bonuses.ActivatedBombs,
                Match7: bonuses.ActivatedColorBombs,
                counts.Mixes.Count(BonusMixes.Boomerang, BonusMixes.Boomerang),
                counts.Mixes.Count(BonusMixes.Boomerang, BonusMixes.Rocket),
                counts.Mixes.Count(BonusMixes.Boomerang, BonusMixes.Bomb),
                counts.Rainbows.CountWithTargets(BonusMixes.Boomerang),
                counts.Mixes.Count(BonusMixes.Rocket, BonusMixes.Rocket),
                counts.Mixes.Count(BonusMixes.Rocket, BonusMixes.Bomb),
                counts.Rainbows.CountWithTargets(BonusMixes.Rocket),
                counts.Mixes.Count(BonusMixes.Bomb, BonusMixes.Bomb),
                Rainbow: counts.Rainbows.CountWithTargets(BonusMixes.Nothing),
                BombRainbow: counts.Rainbows.CountWithTargets(BonusMixes.Bomb),
                RainbowRainbow: counts.Rainbows.CountWithTargets(BonusMixes.Rainbow),
                Perk: [.. Enum.GetValues<PerkId>().Where(id => perks.IsPerkAchieved((int)id)).Select(id => $"{id}")],
                counts.Skips,
                Type: $"{(int)level.Complexity}",
                loseRate.GetStartLevelLoseRate(),
                FinalBlastTime: AnalyticsUtils.FloatToDecimal(counts.BlastSeconds),
                start.Pass.Golden,
                start.Pass.Points,
                start.Pass.Progress,
                start.Attempt,
                start.QuestStreak,
                segmentation.GetMatch3StartLevelSegmentationInfo(),
                start.StartBonuses,
                error,
                fieldCollected,
                LevelContentHash.Build(match3Module.CurrentLevelAsset, level.TotalMoves),
                // The two are crossed for as long as there have been reports.
                BuyBoosters: $"hm:{Bought(TokenId.HammerBooster)}&vb:{Bought(TokenId.HorizontalBooster)}&hb:{Bought(TokenId.VerticalBooster)}&sh:{Bought(TokenId.Shuffler)}"),
            counts.FpsData, scene.GetLevelHash()));
    }

    private int Bought(TokenId id) => collector.Counts.Bought.GetValueOrDefault(id);

    private int Used(TokenId id) => collector.Counts.Used.GetValueOrDefault(id);
}
