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

/// <inheritdoc cref="ISceneLoadData"/>
public sealed class SceneLoadData : DataAsset, ISceneLoadData
{
    [Authored] private SceneData _sceneData = null!;
    [Authored] private AssetReference<SceneObject> _loadingScreen = new();

    public ISceneData SceneData => _sceneData;

    public IAssetReference<SceneObject> LoadingScreen => _loadingScreen;
}
