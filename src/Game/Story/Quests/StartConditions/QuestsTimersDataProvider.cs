using System.Diagnostics.CodeAnalysis;
using ITimer = Orvat.DeveVudodad.Tokens.ITimer;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <inheritdoc/>
public sealed class QuestsTimersDataProvider(IQuestStartConditionsSystem conditionsSystem, IQuestsDataController questsDataController)
    : IQuestsTimersDataProvider
{
    private IQuestTimerCondition? TimerCondition => conditionsSystem.Conditions.OfType<IQuestTimerCondition>().FirstOrDefault();

    public bool TryGetWaitingQuestTimer(out int questId, [NotNullWhen(true)] out ITimer? timer)
    {
        timer = null;
        questId = -1;
        if (questsDataController.AvailableQuests.Count > 0 || !questsDataController.HasQuestAfterLastCompleted(out var next)
            || TimerCondition?.QuestsTimers.TryGetValue(next, out timer) != true || timer is null)
            return false;
        questId = next;
        return true;
    }

    public bool IsQuestHasTimer(int questId) => TimerCondition?.QuestsTimers.ContainsKey(questId) == true;

    public IQuestGiverIdProvider? GetQuestGiverIdProvider(int questId) => TimerCondition?.GetQuestGiverIdProvider(questId);
}
