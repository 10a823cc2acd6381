using Orvat.DeveVudodad.Quests;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class QuestTimersSave : IQuestTimersSave
{
    public bool WasQuestWithTimerStarted(int questId) => StartedQuestsWithTimers.Contains(questId);

    public void MarkQuestWithTimerAsStarted(int questId) => StartedQuestsWithTimers.AddOnce(questId);
}
