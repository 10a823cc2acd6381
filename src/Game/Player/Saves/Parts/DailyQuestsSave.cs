using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;
using Orvat.Framework.Saves;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class DailyQuestsSave : IDailyQuestsSave, ISavesPart
{
    public int GetTaskProgress(string taskName) => FindTask(taskName)?.Progress ?? 0;

    public void SetTaskProgress(string taskName, int progress)
    {
        if (FindTask(taskName) is { } task)
            task.Progress = progress;
    }

    public HashSet<int> GetTaskCollectedSteps(string taskName) => FindTask(taskName) is { } task ? [.. task.CollectedSteps] : [];

    public void SetTaskCollectedSteps(string taskName, IEnumerable<int> steps) => FindTask(taskName)?.CollectedSteps.ReplaceWith(steps);

    public bool WasAnyTutorialShowed => ShowedTutorialQuestNames.Count > 0;

    public bool WasTutorialShowed(string actionId) => ShowedTutorialQuestNames.Contains(actionId);

    public void SetTutorialShowed(string actionId) => ShowedTutorialQuestNames.AddOnce(actionId);

    public HashSet<int> GetReceivedRewards() => [.. ReceivedRewards];

    public void SetReceivedRewards(IEnumerable<int> rewards) => ReceivedRewards.ReplaceWith(rewards);

    public bool IsDailyQuestLaunched() => TasksState.Count > 0;

    public void CreateTasks(IEnumerable<TaskData> tasks) =>
        TasksState.AddRange(tasks.Select(task => new TaskState { Name = task.Name, Steps = { task.Steps } }));

    public void ClearActionState()
    {
        ReceivedRewards.Clear();
        TasksState.Clear();
    }

    public IReadOnlyList<TaskData> GetQuestTasksData() => [.. TasksState.Select(task => new TaskData(task.Name, task.Steps))];

    private TaskState? FindTask(string name)
    {
        var task = TasksState.FirstOrDefault(task => task.Name == name);
        if (task is null)
            Log.Exception(new KeyNotFoundException($"#DailyQuestsSave# No quest state named {name}"));
        return task;
    }
}
