using Orvat.Framework.Assets;

namespace Orvat.Framework.Scenes.Impl;

/// <inheritdoc cref="ISceneLoadData"/>
public sealed class SceneLoadData : DataAsset, ISceneLoadData
{
    [Authored] private SceneData _sceneData = null!;
    [Authored] private AssetReference<SceneObject> _loadingScreen = new();

    public ISceneData SceneData => _sceneData;

    public IAssetReference<SceneObject> LoadingScreen => _loadingScreen;
}
