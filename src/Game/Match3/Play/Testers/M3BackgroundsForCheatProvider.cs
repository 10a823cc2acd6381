using Engine.UI;
using Orvat.Framework.Assets;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What testers may put behind the field.</summary>
public sealed class M3BackgroundsForCheatProvider : DataAsset
{
    [Authored] private List<Sprite> _backgroundsSprites = [];

    /// <summary>Objects with a picture.</summary>
    [Authored] private List<AssetReference<SceneObject>> _backgrounds = [];

    public IEnumerable<Sprite> GetAllSprites(IAssets assets) =>
    [
        .. _backgroundsSprites,
        .. _backgrounds.Where(reference => assets.GetAssetAvailableFlag(reference.AssetId).CurrentValue)
            .Select(reference => assets.GetAsset(reference)?.GetComponent<Image>()?.Sprite).OfType<Sprite>(),
    ];
}
