namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

public sealed class DailyQuestTaskFactory(List<DailyQuestTaskKind> kinds)
{
    /// <summary>A task that nobody knows, perhaps one of a later version, keeps what it has.</summary>
    public ITask CreateTask(DailyQuestTaskStart start) =>
        kinds.Find(kind => kind.TaskName == start.Data.Name)?.Create(start) ?? new SaveBackedDailyTask(start);
}

public sealed class SaveBackedDailyTask(DailyQuestTaskStart start) : BaseTask(start)
{
    public override void Initialize()
    {
    }

    public override void Dispose()
    {
    }
}
