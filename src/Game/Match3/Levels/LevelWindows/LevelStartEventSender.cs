using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.QuestsStreak;
using Orvat.DeveVudodad.SideCharacterQuests;
using Orvat.HollinOfUsko.Nakama;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Tells of each level that begins, with what was chosen in the window before it.</summary>
public sealed class LevelStartEventSender(
    IMatch3Module match3Module, SignalBus signalBus, IChampionsTournament championsTournament, IQuestStreak questStreak,
    ISideCharacterQuestsLauncher sideCharacterQuestsLauncher) : IInitializable, IDisposable
{
    private AmuletChoice _amulets;
    private string? _questId;

    public void Initialize()
    {
        match3Module.OnSessionStart += OnSessionStart;
        match3Module.OnSessionEnd += OnSessionEnd;
    }

    public void Dispose()
    {
        match3Module.OnSessionStart -= OnSessionStart;
        match3Module.OnSessionEnd -= OnSessionEnd;
    }

    /// <summary>For the next level. The quest is also that of the levels after it, until another is named.</summary>
    public void RememberData(AmuletChoice amulets, string questId) => (_amulets, _questId) = (amulets, questId);

    private void OnSessionStart(ILevelSession session)
    {
        var level = session.LevelData;
        signalBus.Fire(new LevelStartSignal(
            sideCharacterQuestsLauncher.GetReportedId(level.LevelId), _amulets, match3Module.CurrentLevelFails + 1, _questId,
            sideCharacterQuestsLauncher.GetKindOfPlay(championsTournament.IsActive), questStreak.GetQuestStreakAnalyticsData(),
            (int)level.Complexity, level.TotalMoves, LevelContentHash.Build(match3Module.CurrentLevelAsset, level.TotalMoves)));
    }

    private void OnSessionEnd() => _amulets = default;
}
