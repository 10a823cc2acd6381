using Orvat.Framework.Cheats;

namespace Orvat.Framework.Scenes.Impl;

public sealed class ScenesCheatsPart : BaseCheatsPartGeneric<ScenesModule>
{
    /// <summary>The first scene alone: it begins the game anew, while others would miss the services that go with the scenes of today.</summary>
    [CheatsGroup("Scene/Scenes")]
    public IEnumerable<CheatItem> GetScenes() => [Button("", Engine.Scenes.InBuild[0], () => Engine.Scenes.Load(0))];

    [Cheat("Reload current scene", "Scene")]
    public void ReloadCurrentScene() => Module.ReloadCurrentScene().Forget();
}
