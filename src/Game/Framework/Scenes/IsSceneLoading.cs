using Orvat.Framework.Graphs;

namespace Orvat.Framework.Scenes.Impl;

/// <summary>Whether a scene is on its way, behind its loading screen.</summary>
public sealed class IsSceneLoading : FrameworkConditionTask<IScenes>
{
    [Inject] private IScenes _scenesModule = null!;

    protected override bool OnCheck() => _scenesModule.LoadingSceneData is not null;
}
