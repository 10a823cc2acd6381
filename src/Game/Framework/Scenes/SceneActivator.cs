namespace Orvat.Framework.Scenes.Impl;

/// <summary>For a scene that was opened by itself: others then know it as the current one, and can leave it.</summary>
public sealed class SceneActivator : FrameworkBehaviour<IScenes>
{
    [Authored] private SceneData _sceneData = null!;

    [Inject] private IScenes _scenesModule = null!;

    protected override void OnStart() => _scenesModule.SetSceneActive(_sceneData);
}
