using System.Globalization;
using Orvat.Framework.Build;

namespace Orvat.Framework.Assets;

/// <summary>How a build brings its content: in bundles, or all of it installed.</summary>
public sealed class LocalAssetBundlesConfig : DataAsset, IBindingContent
{
    [Authored] private bool _isAssetBundlesAvailable = true;
    [Authored] private bool _isRemoteAssetBundlesAvailable = false;
    [Authored] private string _branchName = "";
    [Authored] private string _buildTarget = "";
    [Authored] private int _assetBundlesOptions = 0;
    [Authored] private RemoteEnvironment _remoteEnvironment = RemoteEnvironment.staging;
    [Authored] private string _manifestHash = "";
    [Authored] private Dictionary<string, string> _localAssetBundles = [];
    [Authored] private Dictionary<string, string> _resourcesMap = [];

    public bool IsAssetBundlesAvailable => _isAssetBundlesAvailable;

    public bool IsRemoteAssetBundlesAvailable => _isRemoteAssetBundlesAvailable;

    public string BranchName => _branchName;

    /// <summary>The folder of the platform's bundles on the server.</summary>
    public string BuildTarget => _buildTarget;

    /// <summary>Flags with which the bundles were built.</summary>
    public int AssetBundlesOptions => _assetBundlesOptions;

    public RemoteEnvironment RemoteEnvironment => _remoteEnvironment;

    /// <summary>Of the list of bundles that was valid when the game was built.</summary>
    public string ManifestHash => _manifestHash;

    /// <summary>Assets that are in no bundle, and where they are.</summary>
    public IReadOnlyDictionary<string, string> ResourcesMap => _resourcesMap;

    /// <summary>Whether the bundle came with the game, in that very version.</summary>
    public bool IsExistBundleWithHash(string bundleName, UInt128 hash) =>
        _localAssetBundles.TryGetValue(bundleName, out var known) && UInt128.Parse(known, NumberStyles.HexNumber, CultureInfo.InvariantCulture) == hash;
}
