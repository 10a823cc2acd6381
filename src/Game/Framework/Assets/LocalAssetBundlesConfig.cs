using Orvat.Framework.Build;

namespace Orvat.Framework.Assets;

/// <summary>How a build brings its content: in bundles, or all of it installed.</summary>
public sealed class LocalAssetBundlesConfig : DataAsset, IBindingContent
{
    [Authored] private bool _isAssetBundlesAvailable = true;
    [Authored] private bool _isRemoteAssetBundlesAvailable = false;
    [Authored] private string _branchName = "";
    [Authored] private string _buildTarget = "";
    [Authored] private RemoteEnvironment _remoteEnvironment = RemoteEnvironment.staging;

    public bool IsAssetBundlesAvailable => _isAssetBundlesAvailable;

    public bool IsRemoteAssetBundlesAvailable => _isRemoteAssetBundlesAvailable;

    public string BranchName => _branchName;

    /// <summary>The folder of the platform's bundles on the server.</summary>
    public string BuildTarget => _buildTarget;

    public RemoteEnvironment RemoteEnvironment => _remoteEnvironment;
}
