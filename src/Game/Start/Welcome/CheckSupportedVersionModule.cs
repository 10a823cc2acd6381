using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Build;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.RemoteConfigs;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>A version, and the window that tells when it is too old.</summary>
public readonly record struct CheckSupportedVersionData(string Version, IAssetReference<SceneObject> CheckSupportedVersionView);

/// <summary>Tells players of a version that is too old where the new one is.</summary>
public interface ICheckSupportedVersionModule : IModule
{
    /// <summary>Completes at once for a version that may be played, else when the window is closed.</summary>
    Task Init(CheckSupportedVersionData data, CancellationToken cancellation);

    /// <summary>Shows the window whatever the version is.</summary>
    Task ShowWindow();
}

/// <inheritdoc/>
public sealed class CheckSupportedVersionModule(RemoteConfig remoteConfig, IViewStack viewStack, IBuildDescriptionProvider build) : ICheckSupportedVersionModule
{
    private readonly GameVersion _supportedVersion = GameVersion.ReadOrEmpty(remoteConfig.SupportedVersion);
    private CheckSupportedVersionData _data;

    public async Task Init(CheckSupportedVersionData data, CancellationToken cancellation)
    {
        _data = data;
        if (!(new GameVersion(data.Version) < _supportedVersion))
            return;
        await ShowWindow();
        await viewStack.WaitForStackRelease();
    }

    public Task ShowWindow() => viewStack.ShowModalView(GetViewData(_data));

    private ViewData GetViewData(CheckSupportedVersionData data) =>
        new(data.CheckSupportedVersionView, LayersId.CrossScene, new DataProvider(GetPlatformUrl()));

    private string GetPlatformUrl() => build.StorePage;
}

public static class CheckSupportedVersionDiContainerExtensions
{
    public static Container BindCheckSupportedVersion(this Container container)
    {
        container.BindAll<CheckSupportedVersionModule>();
        return container;
    }
}
