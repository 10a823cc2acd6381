using Orvat.Framework.Loader;

namespace Orvat.Framework.Scenes.Impl;

/// <summary>A step of the start that loads a scene. All later scenes are loaded in the same mode.</summary>
public sealed class LoadingCurrentSceneProcess : IProcess
{
    [Authored] private SceneLoadMode _sceneLoadMode = SceneLoadMode.Single;
    [Authored] private SceneData _sceneData = null!;

    [Inject] private ScenesModule _scenes = null!;

    public async ValueTask Run(IProgress<float> progress, CancellationToken cancel)
    {
        _scenes.LoadSceneMode = _sceneLoadMode;
        await _scenes.LoadScene(_sceneData, cancel);
    }
}
