using Orvat.Framework.Assets;
using Orvat.Framework.Scenes;

namespace Orvat.DeveVudodad.LevelSelectors.Impl;

/// <summary>The scene of a story point, and how it praises the player for a won level.</summary>
public class StoryPointDataProvider : DataAsset
{
    [Authored] private ISceneLoadData? _sceneLoadData = null;
    [Authored] private AssetReference<SceneObject> _wellDoneDialog = new();

    public ISceneLoadData? SceneLoadData => _sceneLoadData;

    public IAssetReference<SceneObject> WellDoneDialog => _wellDoneDialog;
}

public sealed class CityStoryPointDataProvider : StoryPointDataProvider;

public sealed class AirplaneStoryPointDataProvider : StoryPointDataProvider;
