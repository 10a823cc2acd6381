using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.LiveOps.Impl.LavaQuest;
using Orvat.Framework.Assets;
using Orvat.Framework.Cheats;
using Orvat.Framework.Loader.Impl;
using Orvat.HollinOfUsko.LiveOps.Impl.Analytics;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LiveOps.Impl;

public sealed class LavaQuestInstaller : SerializedAssetInstaller
{
    [Authored] private AssetReference<LavaQuestResources> _resources = new();

    public override void InstallBindings() => Container.BindLavaQuest(_resources);
}

/// <summary>For the scene of a level.</summary>
public sealed class LavaQuestM3Installer : SerializedAssetInstaller
{
    public override void InstallBindings() => Container.BindLavaQuestM3();
}

public static class LavaQuestDiContainerExtensions
{
    public static Container BindLavaQuest(this Container container, IAssetReference<LavaQuestResources> resources)
    {
        container.BindAsset(resources);
        container.BindAll<LavaQuest>();
        container.BindLiveOpsAction<LavaQuestAction>(LavaQuestAction.ACTION_TYPE_STRING);
        container.Bind<ILavaQuestTutorial>().To<LavaQuestTutorial>();
        container.BindCheatsPart<LavaQuestCheats>();
        container.BindLavaQuestEvents();
        return container;
    }

    public static Container BindLavaQuestM3(this Container container)
    {
        // Levels can be played without the events.
        if (container.HasBinding<ILavaQuest>())
            container.BindAll<LavaQuestProgressLostSender>();
        return container;
    }
}

/// <summary>Warns of the run that goes with the level.</summary>
public sealed class LavaQuestProgressLostSender(ProgressLostAggregator progressLostAggregator, ILavaQuest lavaQuest) : IInitializable, IDisposable
{
    public void Initialize() => progressLostAggregator.OnRequestProgressLostData += AddRun;

    public void Dispose() => progressLostAggregator.OnRequestProgressLostData -= AddRun;

    private void AddRun()
    {
        if (lavaQuest.GetProgressLostData() is { } data)
            progressLostAggregator.AddProgressLostData(data);
    }
}
