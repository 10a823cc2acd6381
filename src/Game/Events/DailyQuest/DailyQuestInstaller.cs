using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;

public sealed class DailyQuestInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<DailyQuestResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindDailyQuest(_resources);
}

public static class DailyQuestDiContainerExtensions
{
    public static Container BindDailyQuest(this Container container, IAssetReference<DailyQuestResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.Bind<DailyQuestsModel>(typeof(DailyQuestsModel), typeof(IDailyQuestsModel));
        container.Bind<DailyQuestTutorial>(typeof(IDailyQuestTutorial));
        container.Bind<DailyQuestTaskChoice>();
        container.Bind<DailyQuestTaskFactory>();
        container.BindLiveOpsAction<DailyQuestAction>(DailyQuestAction.ACTION_TYPE_STRING);
        container.BindDailyQuestTask<GetCrystalsTask>(GetCrystalsTask.TaskName);
        container.BindDailyQuestTask<PassHardLevelsTask>(PassHardLevelsTask.TaskName);
        container.BindDailyQuestTask<PassLevelsFirstTryTask>(PassLevelsFirstTryTask.TaskName);
        container.BindDailyQuestTask<CreateRainbowTask>(CreateRainbowTask.TaskName);
        container.BindDailyQuestTask<PassCascadeStagesTask>(PassCascadeStagesTask.TaskName);
        container.BindDailyQuestEvents();
        container.BindCheatsPart<DailyQuestCheatsPart>();
        return container;
    }

    /// <summary>Makes something that a feature counts a task of the day.</summary>
    public static void BindDailyQuestTask<TTask>(this Container container, string taskName) where TTask : ITask =>
        container.Bind<DailyQuestTaskKind>().ToMethod(services => new DailyQuestTaskKind(taskName, start => services.Instantiate<TTask>(start)));
}

/// <summary>Spares testers the levels. It comes with the events, after the start.</summary>
public sealed class DailyQuestCheatsPart(IDailyQuestsModel quest, ILiveOpsActionLauncher launcher, HollinOfUsko.Saves.ISaveStateProvider saveStateProvider) : BaseCheatsPart
{
    [CheatsGroup("Live Ops/Daily Quest", ViewType = GroupViewType.VerticalList, UpdateType = DataUpdateType.OnRequest)]
    public IEnumerable<CheatItem> Entries()
    {
        foreach (var task in quest.GetTasks())
            yield return Button("", $"{task.Name}: next step", () => Reach(task));
        if (quest.HasAnyNotCollectedTask)
            yield return Button("", "Last look at the day", () => launcher.GetLaunchedLiveOpsAction<DailyQuestAction>()?.BeginLastChanceFlow());
    }

    private void Reach(ITask task) =>
        saveStateProvider.DailyQuestsSave.SetTaskProgress(task.Name, task.Steps.FirstOrDefault(step => step > task.Progress, task.Progress));
}
