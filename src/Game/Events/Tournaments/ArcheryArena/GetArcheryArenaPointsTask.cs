using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

namespace Orvat.DeveVudodad.Tournaments.Impl;

/// <summary>A task of the day: to score in the arena.</summary>
public sealed class GetArcheryArenaPointsTask(DailyQuestTaskStart start, LiveOpsActionsLauncher launcher) : LiveOpsActionTask<ArcheryArenaAction>(start, launcher)
{
    public const string TaskName = "get_archery_arena_points";

    protected override void Subscribe(ArcheryArenaAction action) => action.OnScoreAdded += AddProgress;

    protected override void Unsubscribe(ArcheryArenaAction action) => action.OnScoreAdded -= AddProgress;
}
