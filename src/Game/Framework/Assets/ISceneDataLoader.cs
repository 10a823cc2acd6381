using Orvat.Framework.Scenes;

namespace Orvat.Framework.Assets;

/// <summary>Loads and unloads a scene together with whatever it needs.</summary>
public interface ISceneDataLoader
{
    Task<Scene> CreateSceneLoadingProcess(
        ISceneData sceneData, SceneLoadMode loadSceneMode, IProgress<float>? progress = null, CancellationToken cancellationToken = default);

    /// <summary>Whether the scene was unloaded.</summary>
    Task<bool> CreateSceneUnloadingProcess(ISceneData? sceneData);

    string? GetScenePath(ISceneData sceneData);
}
