/*
 * Binds match-3 segmentation, the quest tree, content scaling, and the conditions and progress of
 * quests, each from an authored asset. It covers only the part of the quests that tells how far
 * the player is; their resources are bound by MainInstaller.
 */
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Quests.Data;
using Orvat.DeveVudodad.Quests.Impl;
using Orvat.HollinOfUsko.ContentScaling;
using Orvat.HollinOfUsko.M3Segmentation;

namespace Orvat.HollinOfUsko.Main;

/// <summary>Binds how far the player is. All services of the game may read it from the moment they are made.</summary>
public sealed class PremainInstaller : ContextInstaller
{
    /// <summary>
    /// The five assets are held directly and not as AssetReference, so they are at hand when
    /// InstallBindings runs and nothing has to be loaded first.
    /// </summary>
    [Authored] private ProtoQuestTree _protoQuestTree = null!;
    [Authored] private QuestsDataProvider _questsDataProvider = null!;
    [Authored] private QuestsConditionsResourcesProvider _questsConditionsResourcesProvider = null!;
    [Authored] private ContentScalingResourcesProvider _contentScalingResourcesProvider = null!;
    [Authored] private Match3SegmentationConfigProvider _match3SegmentationConfigProvider = null!;

    public override void InstallBindings()
    {
        Container.BindMatch3Segmentation(_match3SegmentationConfigProvider);
        Container.BindQuestTree(_protoQuestTree);
        Container.BindContentScaling(_contentScalingResourcesProvider);
        Container.BindQuestsConditions(_questsConditionsResourcesProvider);
        Container.BindQuestsProgress(_questsDataProvider);
    }
}
