/*
 * Registers what the side stories need in the dependency container. The installer holds the
 * authored reference to the resources asset and passes it to the extension method, which binds the
 * asset, the quest factory, the modules and the cheats, and returns the same container so that
 * calls can be chained.
 */
using Orvat.DeveVudodad.SideCharacterQuests.Impl;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.DeveVudodad.SideCharacterQuests;

public sealed class SideCharacterQuestsInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<SideCharacterQuestsResourcesProvider> _resources = new();

    public override void InstallBindings() => Container.BindSideCharacterQuests(_resources);
}

public static class SideCharacterQuestsBindings
{
    /// <summary>They begin in this order: who follows the stories finds those that go on from last time, and who gives their rewards also those that end at once.</summary>
    public static Container BindSideCharacterQuests(this Container container, IAssetReference<SideCharacterQuestsResourcesProvider> resources)
    {
        container.BindAsset(resources);
        container.BindFactory<SideCharacterQuest.Factory>();
        // SideCharacterQuestsModule completes restored stories whose levels are all won while it
        // initializes, and raises OnSideCharacterQuestCompleted right then. A listener that starts
        // later would miss it.
        container.BindAll<SideCharacterQuestsRewardsGiver>();
        container.BindAll<SideCharacterQuestsModule>();
        container.BindAll<SideCharacterQuestsNotificationsModule>();
        container.BindAll<SideCharacterQuestsUnlockCondition>();
        container.BindAll<SideCharacterQuestsViewsModule>();
        container.BindAll<SideCharactersQuestsOrderProvider>();
        container.BindAll<CharactersGiftsModule>();
        container.BindAll<SideCharacterTutorial>();
        container.BindAll<SideQuestInventorySnapshotProvider>();
        container.Bind<SideQuestAnalyticsModule>();
        container.BindSideQuestEvents();
        container.BindCheatsPart<SideCharacterQuestsCheatsPart>();
        return container;
    }
}
