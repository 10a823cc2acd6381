namespace Orvat.DeveVudodad.Quests;

/// <summary>The quests with a start time that were let start. They never wait for it again, even if it changes.</summary>
public interface IQuestTimersSave
{
    bool WasQuestWithTimerStarted(int questId);

    void MarkQuestWithTimerAsStarted(int questId);
}
