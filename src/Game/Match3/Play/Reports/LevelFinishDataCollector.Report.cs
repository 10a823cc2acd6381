using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Perks.Data;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.HollinOfUsko.Match3.Impl;

public sealed partial class LevelFinishDataCollector
{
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
        var level = session.LevelData;
        signalBus.Fire(new OnLevelFinishedSignal(
            new LevelFinish(
                LevelId: sideQuests.GetReportedId(level.LevelId),
                session.GetTargetTypes(),
                session.GetTargetValues(),
                session.GetTargetProgress(),
                Fps: _counts.FpsData?.ToAnalyticsValue() ?? "",
                Info: sideQuests.GetKindOfPlay(_counts.IsLeague),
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
                FinalStep: _counts.MovesBeforeBlast ?? session.Moves.CurrentValue,
                BuyExtra: session.ProlongationCount,
                BuyHard: _counts.Crystals,
                NoMoreMoves: _counts.Shuffles,
                LevelTime: _counts.Seconds,
                Owned(TokenId.HammerBooster),
                Owned(TokenId.SquashBooster),
                Owned(TokenId.HorizontalBooster),
                Owned(TokenId.VerticalBooster),
                Owned(TokenId.Shuffler),
                Owned(TokenId.Rocket),
                Owned(TokenId.ChargingBonus),
                Owned(TokenId.Bomb),
                Owned(TokenId.LivesUnlimited),
                Owned(TokenId.RocketUnlimited),
                Owned(TokenId.ChargingBonusUnlimited),
                Owned(TokenId.BombUnlimited),
                Used(TokenId.HammerBooster),
                Used(TokenId.SquashBooster),
                Used(TokenId.HorizontalBooster),
                Used(TokenId.VerticalBooster),
                Used(TokenId.Shuffler),
                UseRockets: _counts.TakenAlong.Contains(TokenId.Rocket),
                UseRainbow: _counts.TakenAlong.Contains(TokenId.ChargingBonus),
                UseBombs: _counts.TakenAlong.Contains(TokenId.Bomb),
                Match4Square: bonuses.ActivatedBoomerangs,
                Match4Horizontal: bonuses.ActivatedHorizontalRockets,
                Match4Vertical: bonuses.ActivatedVerticalRockets,
                Match6: bonuses.ActivatedBombs,
                Match7: bonuses.ActivatedColorBombs,
                _counts.Mixes.Count(BonusMixes.Boomerang, BonusMixes.Boomerang),
                _counts.Mixes.Count(BonusMixes.Boomerang, BonusMixes.Rocket),
                _counts.Mixes.Count(BonusMixes.Boomerang, BonusMixes.Bomb),
                _counts.Rainbows.CountWithTargets(BonusMixes.Boomerang),
                _counts.Mixes.Count(BonusMixes.Rocket, BonusMixes.Rocket),
                _counts.Mixes.Count(BonusMixes.Rocket, BonusMixes.Bomb),
                _counts.Rainbows.CountWithTargets(BonusMixes.Rocket),
                _counts.Mixes.Count(BonusMixes.Bomb, BonusMixes.Bomb),
                Rainbow: _counts.Rainbows.CountWithTargets(BonusMixes.Nothing),
                BombRainbow: _counts.Rainbows.CountWithTargets(BonusMixes.Bomb),
                RainbowRainbow: _counts.Rainbows.CountWithTargets(BonusMixes.Rainbow),
                Perk: [.. Enum.GetValues<PerkId>().Where(id => perks.IsPerkAchieved((int)id)).Select(id => $"{id}")],
                _counts.Skips,
                Type: $"{(int)level.Complexity}",
                loseRate.GetStartLevelLoseRate(),
                FinalBlastTime: AnalyticsUtils.FloatToDecimal(_counts.BlastSeconds),
                _counts.Pass.Golden,
                _counts.Pass.Points,
                _counts.Pass.Progress,
                _counts.Attempt,
                _counts.QuestStreak,
                segmentation.GetMatch3StartLevelSegmentationInfo(),
                _counts.StartBonuses,
                error,
                fieldCollected,
                LevelContentHash.Build(match3Module.CurrentLevelAsset, level.TotalMoves),
                // The two are crossed for as long as there have been reports.
                BuyBoosters: $"hm:{Bought(TokenId.HammerBooster)}&vb:{Bought(TokenId.HorizontalBooster)}&hb:{Bought(TokenId.VerticalBooster)}&sh:{Bought(TokenId.Shuffler)}"),
            _counts.FpsData, scene.GetLevelHash()));
    }

    private int Bought(TokenId id) => _counts.Bought.GetValueOrDefault(id);

    private int Used(TokenId id) => _counts.Used.GetValueOrDefault(id);

    private int Owned(TokenId id) => _counts.Owned.GetValueOrDefault(id);
}
