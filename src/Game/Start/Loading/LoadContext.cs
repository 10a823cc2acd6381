using Orvat.Framework.Assets;
using Orvat.Framework.Scenes.Impl;

namespace Orvat.HollinOfUsko.Loader.Impl;

/// <summary>Brings in the scene with the services of the game itself.</summary>
public sealed class LoadContext : LabelledProcess
{
    [Authored] private SceneData _sceneData = null!;

    [Inject] private SceneContextRegistry _sceneContextRegistry = null!;
    [Inject] private ISceneDataLoader _sceneDataLoader = null!;

    public override string NameAnalytics => "LoadContext";

    public override string AdditionalInfoAnalytics => _sceneData.SceneName;

    public override async ValueTask<Container?> Run(IProgress<float> progress, CancellationToken ct)
    {
        var scene = await _sceneDataLoader.CreateSceneLoadingProcess(_sceneData, SceneLoadMode.Additive, progress, ct);
        return _sceneContextRegistry.Find(scene)?.Container;
    }
}
