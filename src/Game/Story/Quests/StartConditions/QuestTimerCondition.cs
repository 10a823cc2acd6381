using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Saves;
using ITimer = Orvat.DeveVudodad.Tokens.ITimer;
using Timer = Orvat.DeveVudodad.Tokens.Timer;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <inheritdoc cref="IQuestTimerCondition"/>
public sealed class QuestTimerCondition(
    QuestsConditionsResourcesProvider resourcesProvider, IAssets assets, ISaveStateProvider saveStateProvider) : IQuestTimerCondition
{
    private readonly Dictionary<int, ITimer> _questsTimers = [];
    private QuestsTimersConfig? _config;

    public IReadOnlyDictionary<int, ITimer> QuestsTimers => _questsTimers;

    private IReadOnlyList<QuestTimerData> StartTimes =>
        (_config ??= assets.GetAsset(resourcesProvider.TimersConfigReference))?.QuestsTimersData ?? [];

    public void Initialize()
    {
        foreach (var entry in StartTimes)
        {
            var wasStarted = saveStateProvider.QuestTimersSave.WasQuestWithTimerStarted(entry.QuestId);
            var timer = new Timer(needDisposeTicksOnTimeComplete: wasStarted);
            timer.StartForSeconds(wasStarted ? 0 : SecondsUntil(entry.StartTime));
            _questsTimers.TryAdd(entry.QuestId, timer);
        }
    }

    public void Dispose()
    {
        foreach (var timer in _questsTimers.Values)
            timer.Dispose();
    }

    public bool IsQuestCanStart(int questId)
    {
        if (!_questsTimers.TryGetValue(questId, out var timer))
            return true;
        // It ticks once a second, and in the second of midnight the race of the day would begin before it.
        if (!timer.IsCompleted && timer.FinishTime <= Device.Now)
            timer.Finish();
        if (!timer.IsCompleted)
            return false;
        saveStateProvider.QuestTimersSave.MarkQuestWithTimerAsStarted(questId);
        timer.Dispose();
        return true;
    }

    public IQuestGiverIdProvider? GetQuestGiverIdProvider(int questId) =>
        StartTimes.FirstOrDefault(entry => entry.QuestId == questId)?.QuestGiverIdProvider;

    /// <summary>Never so many that they don't fit: a quest may be put off for good.</summary>
    private static int SecondsUntil(DateTime time) => (int)Math.Clamp((Device.ToUtc(time) - Device.UtcNow).TotalSeconds, 0, int.MaxValue);
}
