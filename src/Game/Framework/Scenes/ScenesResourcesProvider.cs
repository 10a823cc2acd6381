using Orvat.Framework.Assets;

namespace Orvat.Framework.Scenes.Impl;

public sealed class ScenesResourcesProvider : DataAsset
{
    [Authored] private AssetReference<SceneObject> _loadingScreen = new();

    /// <summary>The template that is shown while scenes change.</summary>
    public IAssetReference<SceneObject> LoadingScreen => _loadingScreen;
}
