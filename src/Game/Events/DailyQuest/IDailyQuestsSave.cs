namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

/// <summary>The running daily quest. Its tasks go by their names.</summary>
public interface IDailyQuestsSave
{
    int GetTaskProgress(string taskName);

    void SetTaskProgress(string taskName, int progress);

    /// <summary>A copy.</summary>
    HashSet<int> GetTaskCollectedSteps(string taskName);

    void SetTaskCollectedSteps(string taskName, IEnumerable<int> steps);

    bool WasAnyTutorialShowed { get; }

    bool WasTutorialShowed(string actionId);

    void SetTutorialShowed(string actionId);

    /// <summary>A copy.</summary>
    HashSet<int> GetReceivedRewards();

    void SetReceivedRewards(IEnumerable<int> rewards);

    bool IsDailyQuestLaunched();

    void CreateTasks(IEnumerable<TaskData> tasks);

    /// <summary>Ends the quest. The tutorials stay seen.</summary>
    void ClearActionState();

    IReadOnlyList<TaskData> GetQuestTasksData();
}
