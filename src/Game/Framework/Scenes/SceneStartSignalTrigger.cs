namespace Orvat.Framework.Scenes.Impl;

/// <summary>Tells that its scene begins.</summary>
public sealed class SceneStartSignalTrigger : FrameworkBehaviour<IScenes>
{
    [Inject] private IScenes _scenesModule = null!;
    [Inject] private SignalBus _signalBus = null!;

    protected override void OnStart() =>
        _signalBus.Fire(new SceneStartSignal(_scenesModule.LoadingSceneData?.SceneGuid, _scenesModule.PreviousSceneData?.SceneGuid));
}
