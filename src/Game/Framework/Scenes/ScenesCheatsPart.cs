using Orvat.Framework.Cheats;

namespace Orvat.Framework.Scenes.Impl;

public sealed class ScenesCheatsPart(ICheats cheats) : BaseCheatsPartGeneric<ScenesModule>(cheats)
{
    /// <summary>Each loads its scene as the engine does it, without a loading screen and unseen by the rest of the game.</summary>
    [CheatsGroup("Scene/Scenes")]
    public IEnumerable<CheatItem> GetScenes() => Engine.Scenes.InBuild.Select(path => new CheatItem
    {
        Name = path,
        StretchingType = StretchingType.Horizontal,
        ClassInstance = this,
        Action = () => { Engine.Scenes.Load(path); },
    });

    [Cheat("Reload current scene", "Scene")]
    public void ReloadCurrentScene() => Module.ReloadCurrentScene().Forget();
}
