using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.QuestsStreak;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.Framework.Analytics;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Reports how windows over a running level were left, together with how the level stands.</summary>
public sealed class LevelDlgReporter(
    IMatch3Module match3Module, IChampionsTournament championsTournament, ISideCharacterQuestsLauncher sideCharacterQuestsLauncher,
    IQuestStreak questStreak, SignalBus signalBus)
{
    /// <summary>Completes the signal and sends it. The window has the components that watch the player.</summary>
    public void Report<TSignal>(TSignal signal, string exit, SceneObject window, string tag) where TSignal : LevelDlgSignal
    {
        if (match3Module.LevelSession.Value is not { } session)
        {
            Log.Exception(new InvalidOperationException($"#{tag}# session lost"));
            return;
        }
        signal.Exit = exit;
        signal.Step = session.Step;
        signal.GetGold = session.CollectedResourcesScores;
        signal.LevelId = session.LevelData.LevelId;
        signal.StartingStep = session.LevelData.TotalMoves;
        signal.StepTime = window.GetComponent<AnalyticsStepTimeGetter>()?.GetStepTime() ?? 0;
        signal.TapInfo = window.GetComponent<AnalyticsTapInfoGetter>()?.GetTapInfo() ?? [];
        signal.TargetInfo = session.GetTargetInfo();
        signal.Info = championsTournament.IsActive ? "league" : "classic";
        signal.QuestStreakLevel = questStreak.GetQuestStreakAnalyticsData();
        if (sideCharacterQuestsLauncher.TryGetPlayingQuest(out var quest))
        {
            signal.LevelId = $"side_quest_{quest.Id}_{signal.LevelId}";
            if (!championsTournament.IsActive)
                signal.Info = "side_quests";
        }
        signalBus.Fire(signal);
    }
}
