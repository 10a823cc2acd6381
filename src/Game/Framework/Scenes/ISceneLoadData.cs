/*
 * Pairs the scene to load with its loading screen, which may be null.
 */
using Orvat.Framework.Assets;

namespace Orvat.Framework.Scenes;

public interface ISceneLoadData
{
    ISceneData SceneData { get; }

    IAssetReference<SceneObject>? LoadingScreen { get; }
}
