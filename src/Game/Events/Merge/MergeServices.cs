using Orvat.DeveVudodad.LiveOps.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.DeveVudodad.Merge.Impl;

/// <summary>What a market needs. They stay from one to the next, and each begins them anew.</summary>
public sealed record MergeServices(
    MergeResourcesProvider Resources, MergeStateFactory States, IAssets Assets, ITokens Tokens, ISaveStateProvider Saves, ICardsDataProvider Cards, IMergeModel Model,
    ICardsSpawner Spawner, IMergeRewards Rewards, IMergeTrash Trash, IMergeCollection Collection, MergeRewardsModifier RewardsModifier, ICollectionDropSystem DropSystem,
    IMergeRewardForLevelGiver LevelGiver, IMergeTutorialService Tutorial, IMergeAreaTriggerActivator Area, LeftRewards LeftRewards)
{
    public void Begin(MergeState state, MergeSeasonResources skin)
    {
        Cards.Init(Resources, skin);
        Model.Init(state);
        Spawner.Init(state, Assets.GetAsset(Resources.TutorialSettings)!);
        Rewards.Init(state);
        Trash.Init(state);
        Collection.Init(state.MergeCollectionState);
        RewardsModifier.Init(state.Config.MergeRewardsModificationsBalance);
        DropSystem.Init(state);
    }
}
