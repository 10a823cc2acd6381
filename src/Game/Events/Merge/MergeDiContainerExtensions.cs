using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.DailyQuest;
using Orvat.DeveVudodad.Merge.Impl;
using Orvat.Framework.Analytics;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;

namespace Orvat.DeveVudodad.Merge;

public sealed class MergeInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<MergeResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindMerge(_resources);
}

public static class MergeDiContainerExtensions
{
    public static void BindMerge(this Container container, IAssetReference<MergeResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.Bind<MergeServices>();
        container.Bind<MergeStateFactory>();
        container.Bind<MergeRewardsModifier>();
        container.Bind<MergeModel>(typeof(IMergeModel));
        container.Bind<CardsSpawner>(typeof(ICardsSpawner));
        container.Bind<MergeCardsDataProvider>(typeof(ICardsDataProvider));
        container.Bind<MergeCellLocker>(typeof(IMergeCellLocker));
        container.Bind<MergeRewards>(typeof(IMergeRewards), typeof(IMergeRewardsCheat));
        container.Bind<MergeTrash>(typeof(IMergeTrash));
        container.Bind<MergeCollection>(typeof(IMergeCollection));
        container.Bind<MergeCollectionHint>(typeof(IMergeCollectionHint));
        container.Bind<MergeDragAndInput>(typeof(IMergeDragAndInput));
        container.Bind<MergeRewardForLevelGiver>(typeof(IMergeRewardForLevelGiver));
        container.Bind<MergeAnalyticsLogger>(typeof(IMergeAnalyticsLogger));
        container.Bind<CollectionDropSystem>(typeof(ICollectionDropSystem), typeof(IDropSystemCheat));
        container.Bind<CardsCollector>(typeof(ICardsCollector));
        container.BindInterfaces<MergeAreaTriggerActivator>();
        container.Bind<MergeTutorialService>(typeof(IMergeTutorialService));
        container.BindAll<MergeAvatarVisualCondition>();
        container.Bind<MergeProgressRewardFormatter>(typeof(IMergeProgressRewardFormatter));
        container.BindEvent<OnDlgMergeSignal>(signal => new DlgMerge(
            signal.StepTime, signal.DlgType, signal.MergeTokens, signal.Type, signal.NewCards, signal.MergedCards, signal.DeletedCards, signal.ReturnedCards,
            signal.CollectionInfo, signal.MergePassLevel, signal.ActionName));
        container.BindLiveOpsAction<MergeAction>("merge");
        container.BindDailyQuestTask<GetMergeCardsTask>(GetMergeCardsTask.TaskName);
        container.BindCheatsPart<MergeCheatsPart>();
    }

    /// <summary>Instead of the rewards, where there is a table and nothing to win.</summary>
    public static Container BindMergeMock(this Container container)
    {
        container.BindAll<MergeRewardsMock>();
        return container;
    }
}
