using Engine.UI;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What testers may put behind the field.</summary>
public sealed class M3BackgroundsForCheatProvider : DataAsset
{
    [Authored] private List<Sprite> _backgroundsSprites = [];

    /// <summary>Objects with a picture.</summary>
    [Authored] private List<AssetReference<SceneObject>> _backgrounds = [];

    /// <summary>By their names: the picture of a place is only called "view".</summary>
    public IEnumerable<(string Name, Sprite Sprite)> GetAllSprites(IAssets assets) =>
    [
        .. _backgroundsSprites.Select(sprite => (sprite.Name, sprite)),
        .. from reference in _backgrounds
           where assets.GetAssetAvailableFlag(reference.AssetId).CurrentValue
           let sprite = assets.GetAsset(reference)?.GetComponent<Image>()?.Sprite
           where sprite is not null
           select (Path.GetFileName(reference.AssetId), sprite),
    ];
}
