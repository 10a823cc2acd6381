using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.DeveVudodad.Quests.Impl.QuestsAggregator;
using Orvat.Framework.Assets;
using Orvat.Framework.Loader.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.Quests;

public static class QuestsBindings
{
    /// <summary>
    /// Binds how far the player is in the quests. It reads the save at once, so that must have its final form; and whoever follows the quests must be
    /// made later, to hear of a change after the world has taken it up. Needs the quest tree, the start conditions and the stages.
    /// </summary>
    public static Container BindQuestsProgress(this Container container, QuestsDataProvider questsData)
    {
        container.Bind<QuestsDataProvider>().ToInstance(questsData);
        container.BindAll<QuestsDataController>();
        container.BindAll<GameProgressData>().NonLazy();
        return container;
    }

    /// <summary>Needs the progress, the levels' start, cut scenes and the story's events.</summary>
    public static Container BindQuests(this Container container, IAssetReference<QuestsResourcesProvider> resources)
    {
        container.BindSignal<OnQuestCompleteSignal>(signal => Log.Info(signal.ToString()));
        container.BindAsset(resources);
        container.BindQuestGoals();
        container.BindAll<RewardsConstructor>();
        container.BindAll<QuestPlayTimeLogger>();
        container.BindAll<ChaptersController>();
        container.Bind<QuestMaker>();
        container.Bind<QuestCutscenes>();
        container.Bind<UntoldGoal>();
        container.Bind<QuestReports>();
        container.Bind<GoalAutocompletion>();
        container.Bind<StarsConverter>();
        container.BindAll<QuestsModule>().Later();
        container.BindAll<QuestGoalsFailsChecker>().NonLazy();
        container.BindAll<ContentLauncher>();
        container.BindAll<QuestTimersQuestGiverProvider>();
        container.BindQuestEvents();
        return container;
    }

    /// <summary>Binds what the quest book knows of people. Needs the progress.</summary>
    public static Container BindCharactersFacts(this Container container, IAssetReference<CharactersFactsConfig> facts)
    {
        container.BindAsset(facts);
        container.BindAll<CharactersFactsController>().Later();
        container.BindAll<CharactersFactsTutorial>();
        return container;
    }
}
