using System.Collections;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>The bed of a mosaic, with a tile over each slot.</summary>
public sealed class UskoMosaicView : BaseHiddenAreaView
{
    private readonly List<MosaicTile> _tiles = [];
    [Inject] private Content _content = null!;
    [Inject] private Match3Field _match3Field = null!;
    [Authored] private MosaicTile _tileTemplate = null!;
    [Authored] private Transform _tilesContainer = null!;

    /// <summary>Seconds in which the tiles burst, before the bed is gone.</summary>
    [Authored] private float _hideBackgroundAndKillTilesDelay = 0;

    public IReadOnlyList<MosaicTile> Tiles => _tiles;

    public override void Setup(BaseHiddenArea hiddenArea)
    {
        base.Setup(hiddenArea);
        BackgroundSpriteRenderer?.SceneObject.SetActive(true);
        SetupTiles(hiddenArea);
    }

    public void PressTile(Int2 position) => _tiles.Find(tile => tile.Position == position)?.Press();

    public void PlayTilesPreDestroyingEffect() => _tiles.ForEach(tile => tile.PlayPreDestroyingEffect());

    public IEnumerator DestroyRoutine()
    {
        _tiles.ForEach(tile => tile.PlayDestroyingEffect());
        yield return new WaitSeconds(_hideBackgroundAndKillTilesDelay);
        BackgroundSpriteRenderer?.SceneObject.SetActive(false, "the mosaic is gone");
        _tiles.ForEach(tile => tile.Kill());
        _tiles.Clear();
    }

    private void SetupTiles(BaseHiddenArea area)
    {
        _tiles.Clear();
        for (var x = 0; x < area.SizeX; x++)
            for (var y = 0; y < area.SizeY; y++)
                _tiles.Add(EmitTile(area.LeftBottomSlotPosition + new Int2(x, y)));
    }

    private MosaicTile EmitTile(Int2 position)
    {
        var tile = _content.Emit(_tileTemplate);
        tile.SceneObject.SetParent(_tilesContainer.SceneObject);
        tile.Transform.Position = _match3Field.GetPositionByCoord(position);
        tile.Place(position);
        return tile;
    }
}
