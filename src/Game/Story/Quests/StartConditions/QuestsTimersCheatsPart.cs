using System.Globalization;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.Framework.Cheats;
using ITimer = Orvat.DeveVudodad.Tokens.ITimer;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>Brings the quests forward that wait for a date.</summary>
public sealed class QuestsTimersCheatsPart : BaseCheatsPartGeneric<IQuestStartConditionsSystem>
{
    [CheatsGroup("Quests Timers", UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Timers() =>
        from condition in Module.Conditions.OfType<IQuestTimerCondition>()
        from quest in condition.QuestsTimers
        from item in GetItems((QuestId)quest.Key, quest.Value)
        select item;

    private static IEnumerable<CheatItem> GetItems(QuestId questId, ITimer timer) =>
    [
        Button($"{questId}", "Log Duration", () => Log.Info(timer.IsCompleted
            ? $"Quest {questId} is already available!"
            : string.Create(CultureInfo.InvariantCulture, $"Quest {questId} will become available in {timer.CurrentValue:d\\:hh\\:mm\\:ss}"))),
        Button($"{questId}", "Finish timer", () =>
        {
            if (!timer.IsCompleted)
                timer.Finish();
        }),
    ];
}
