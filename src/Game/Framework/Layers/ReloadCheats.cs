using Orvat.Framework.Cheats;
using Orvat.Framework.Scenes;

namespace Orvat.Framework.Loader.Impl.LayeredContext;

/// <summary>Lets testers build a layer and all above it anew.</summary>
public sealed class ReloadCheats : BaseCheatsPartGeneric<IScenes>
{
    [Inject] private MainContext _mainContext = null!;

    [CheatsGroup("Context/Reload layers")]
    public IEnumerable<CheatItem> GetLayers() =>
        Enumerable.Range(0, _mainContext.LayersLength).Select(layer => Button("", $"Layer {layer}", () => Reload(layer)));

    private void Reload(int layer)
    {
        if (layer < 1)
            Engine.Scenes.Load(0);
        else
            Module.ReloadCurrentScene().Forget();
        _mainContext.ReloadLayers(layer);
        _mainContext.ForceInitLayers(layer);
    }
}
