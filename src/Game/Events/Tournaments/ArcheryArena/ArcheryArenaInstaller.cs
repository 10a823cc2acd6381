/*
 * Registers the arena with the container: the action, its daily quest task and its cheats in one
 * installer, the sender of lost progress in another for level scenes. The second binds only where
 * a launcher is already bound, so the launcher's binding has to come first.
 */
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.Tournaments.Impl;

public sealed class ArcheryArenaInstaller : SerializedAssetInstaller
{
    public override void InstallBindings()
    {
        // The key under which the action is bound.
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

public sealed class ArcheryArenaCheatsPart(ILiveOpsActionLauncher launcher) : RaceCheatsPart<ArcheryArenaAction>(launcher, "Archery Arena");
