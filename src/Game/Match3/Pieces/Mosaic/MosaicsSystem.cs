using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Brings the paint of broken bottles to the mosaics, one after the other.</summary>
public sealed class MosaicsSystem(BaseMatch3SceneSubmodule match3SceneSubmodule, IMatch3ResourcesProvider match3ResourcesProvider)
    : IMosaicsSystem, IInitializable, IDisposable
{
    /// <summary>In the order in which the level has them painted.</summary>
    private readonly List<UskoMosaic> _mosaics = [];

    public void Initialize() => match3SceneSubmodule.OnSlotContentDestroyedEffectStarted += OnContentDestroyed;

    public void Dispose() => match3SceneSubmodule.OnSlotContentDestroyedEffectStarted -= OnContentDestroyed;

    public bool IsAnyMosaicMarkedForDestroy() => _mosaics.Exists(mosaic => mosaic.IsMarkedForDestroy || mosaic.IsDestroying);

    public void AddMosaic(UskoMosaic mosaic)
    {
        var next = _mosaics.FindIndex(other => other.TargetQueueOrder > mosaic.TargetQueueOrder);
        _mosaics.Insert(next < 0 ? _mosaics.Count : next, mosaic);
    }

    public void RemoveMosaic(UskoMosaic mosaic) => _mosaics.Remove(mosaic);

    public UskoMosaic? GetTargetMosaic() => _mosaics.Find(mosaic => mosaic.UnpaintedTilesCount > 0);

    private void OnContentDestroyed(BaseSlotContent? content, HitInfo hit)
    {
        if (content?.SceneObject.Name != match3ResourcesProvider.MosaicBottleName || GetTargetMosaic() is not { } target)
            return;
        target.StartRandomTilePainting(content.Transform.Position);
        if (target.UnpaintedTilesCount == 0)
            target.IsMarkedForDestroy = true;
    }
}
