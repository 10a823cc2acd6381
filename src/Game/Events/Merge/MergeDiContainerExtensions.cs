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
        container.BindAll<MergeModel>();
        container.BindAll<CardsSpawner>();
        container.BindAll<MergeCardsDataProvider>();
        container.BindAll<MergeCellLocker>();
        container.BindAll<MergeRewards>();
        container.BindAll<MergeTrash>();
        container.BindAll<MergeCollection>();
        container.BindAll<MergeCollectionHint>();
        container.BindAll<MergeDragAndInput>();
        container.BindAll<MergeRewardForLevelGiver>();
        container.BindAll<MergeAnalyticsLogger>();
        container.BindAll<CollectionDropSystem>();
        container.BindAll<CardsCollector>();
        container.BindAll<MergeAreaTriggerActivator>();
        container.BindAll<MergeTutorialService>();
        container.BindAll<MergeRewardsModifier>();
        container.BindAll<MergeProgressRewardFormatter>();
        container.BindEvent<OnDlgMergeSignal>(signal => new DlgMerge(
            signal.StepTime, signal.DlgType, signal.MergeTokens, signal.Type, signal.NewCards, signal.MergedCards, signal.DeletedCards, signal.ReturnedCards,
            signal.CollectionInfo, signal.MergePassLevel, signal.ActionName));
        container.BindLiveOpsAction<MergeAction>("merge");
        container.BindDailyQuestTask<GetMergeCardsTask>(GetMergeCardsTask.TaskName);
        container.BindCheatsPart<MergeCheatsPart>();
    }
}
