/*
 * Fills a row from its first place on, one copy of _spawnItem for each AddItem, and gives the copy
 * its bonus data if the scene has a map of bombs.
 */
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A row with a place for each of its bonuses.</summary>
public sealed class UskoExtraBonusContainer : FrameworkBehaviour<Match3SceneSubmodule>
{
    [Inject] private Match3SceneSubmodule _m3SceneSubmodule = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Authored] private UskoExtraBonusItemView? _spawnItem = null;
    [Authored] private Transform[] _containers = [];
    private int _freePosition;

    public UskoExtraBonusItemView? AddItem(int chipId)
    {
        if (_spawnItem is null)
        {
            Log.Warning("#SpawnItem# _spawnItem==null");
            return null;
        }
        // There must be a place left: a call beyond the length of _containers throws.
        var item = _instantiator.Create(_spawnItem, _containers[_freePosition].SceneObject);
        if (_m3SceneSubmodule.MapBombByChipId is { } bombs)
            item.SetData(bombs.GetExtraBonusSpawnConfigByChipId(chipId));
        // Moves on only after a copy was made, so a missing _spawnItem uses up no place.
        _freePosition++;
        return item;
    }
}
