/*
 * Loads the configuration asset by its fixed name on first access and keeps it. The other
 * properties go through that one and fall back to false, an empty string or staging when there is
 * no asset.
 */
using Orvat.Framework.Build;

namespace Orvat.Framework.Assets;

/// <summary>Reads the build's bundle configuration when it is first needed. A build without one has no bundles.</summary>
public sealed class LocalAssetBundlesConfigWrapper
{
    public const string LOCAL_ASSET_BUNDLES_CONFIG_NAME = "LocalAssetBundlesConfig";

    private LocalAssetBundlesConfig? _localAssetBundlesConfig;

    /// <summary>
    /// Only a found asset is kept: while the result is null, each access, also through the
    /// properties below, tries to load again.
    /// </summary>
    public LocalAssetBundlesConfig? LocalAssetBundlesConfig => _localAssetBundlesConfig ??=
        Engine.Assets.TryLoad<LocalAssetBundlesConfig>(LOCAL_ASSET_BUNDLES_CONFIG_NAME, out var found) ? found : null;

    public bool IsAssetBundlesAvailable => LocalAssetBundlesConfig?.IsAssetBundlesAvailable ?? false;

    public bool IsRemoteAssetBundlesAvailable => LocalAssetBundlesConfig?.IsRemoteAssetBundlesAvailable ?? false;

    public string BranchName => LocalAssetBundlesConfig?.BranchName ?? "";

    public string BuildTarget => LocalAssetBundlesConfig?.BuildTarget ?? "";

    public RemoteEnvironment RemoteEnvironment => LocalAssetBundlesConfig?.RemoteEnvironment ?? RemoteEnvironment.staging;
}
