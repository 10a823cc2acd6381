using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.DeveVudodad.Tournaments.Impl;

public sealed class ArcheryArenaInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        Container.BindLiveOpsAction<ArcheryArenaAction>(ArcheryArenaAction.ACTION_TYPE_STRING);
        Container.BindDailyQuestTask<GetArcheryArenaPointsTask>(GetArcheryArenaPointsTask.TaskName);
        Container.BindCheatsPart<ArcheryArenaCheatsPart>();
    }
}

/// <summary>For the scene of a level.</summary>
public sealed class ArcheryArenaM3Installer : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        // Levels can be played without the events.
        if (Container.HasBinding<ILiveOpsActionLauncher>())
            Container.BindAll<ArcheryArenaProgressLostSender>();
    }
}

/// <summary>Warns that the row of wins goes with the level.</summary>
public sealed class ArcheryArenaProgressLostSender(ProgressLostAggregator progressLostAggregator, ILiveOpsActionLauncher launcher) : IInitializable, IDisposable
{
    public void Initialize() => progressLostAggregator.OnRequestProgressLostData += AddMultiplier;

    public void Dispose() => progressLostAggregator.OnRequestProgressLostData -= AddMultiplier;

    private void AddMultiplier()
    {
        if (launcher.GetLaunchedLiveOpsAction<ArcheryArenaAction>()?.MultiplierAtStake is { } multiplier)
            progressLostAggregator.AddProgressLostData(new ProgressLostData(null, $"X{multiplier}", ProgressLostStep.Step3, ProgressLostType.ArcherArena));
    }
}

/// <summary>A task of the day: to score in the arena.</summary>
public sealed class GetArcheryArenaPointsTask(DailyQuestTaskStart start, LiveOpsActionsLauncher launcher) : LiveOpsActionTask<ArcheryArenaAction>(start, launcher)
{
    public const string TaskName = "get_archery_arena_points";

    protected override void Subscribe(ArcheryArenaAction action) => action.OnScoreAdded += AddProgress;

    protected override void Unsubscribe(ArcheryArenaAction action) => action.OnScoreAdded -= AddProgress;
}

public sealed class ArcheryArenaCheatsPart(ILiveOpsActionLauncher launcher) : RaceCheatsPart<ArcheryArenaAction>(launcher, "Archery Arena");
