using Orvat.Framework.Assets.Impl;
using Orvat.Framework.Loader;
using Orvat.Framework.Loader.Impl;
using Orvat.Framework.Scenes.Impl;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Brings in the scene whose services all later steps need.</summary>
public sealed class InitFirstContext : LoaderProcess
{
    private const float RemoteConfigSeconds = 1;

    /// <summary>The server's last answer ended this version: the new one may let the player in.</summary>
    private const float SecondsForMercy = 10;

    [Authored] private SceneData _sceneData = null!;

    public override string NameAnalytics => "InitProjectContext";

    /// <summary>Nobody knows the player's language yet.</summary>
    public override string Label => "";

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        InstalledPacks.BeginStart(LoaderComponent.HasFailed);
        if (SceneObject.GetComponentInParents<ILoader>() is { } loader)
            loader.OnLoadComplete += InstalledPacks.EndStart;
        await WaitForRemoteConfig(ct);
        var scene = await Engine.Scenes.Load(_sceneData.SceneGuid, SceneLoadMode.Additive);
        progress.Report(1);
        return Container.Root.Resolve<SceneContextRegistry>().Find(scene)?.Container;
    }

    private static async ValueTask WaitForRemoteConfig(CancellationToken ct)
    {
        if (RemoteConfigDownload.IsDone)
            return;
        var isLockedOut = KeptRemoteConfig.Read()?.ForThisVersion.Any(config => config.EndsThisVersion) == true;
        var timeOut = Wait.Seconds(isLockedOut ? SecondsForMercy : RemoteConfigSeconds, GameTime.Unscaled, ct).AsTask();
        await Wait.Until(() => RemoteConfigDownload.IsDone || timeOut.IsCompleted, ct);
    }
}
