using Orvat.Framework.Assets;

namespace Orvat.Framework.Scenes.Impl;

/// <inheritdoc cref="ISceneData"/>
public sealed class SceneData : DataAsset, ISceneData
{
    /// <summary>The scene's path.</summary>
    [Authored] private string _sceneGuid = "";
    [Authored] private string _sceneName = "";
    [Authored] private IAssetBundleRule? _bundleRule = null;

    public string SceneGuid => _sceneGuid;

    public string SceneName => _sceneName;

    public IAssetBundleRule? AssetBundleRule => _bundleRule;
}
