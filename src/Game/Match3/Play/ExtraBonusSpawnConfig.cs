using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How a bonus that was bought enters the field.</summary>
public record struct ExtraBonusSpawnConfig(int ChipId, BaseChip? SlotContent, Sprite? Icon, NodeEffect? SpawnEffect, float DelayBetweenEffectAndSpawn)
{
    public static ExtraBonusSpawnConfig Empty => new(-1, null, null, null, 0);

    public override readonly string ToString() =>
        $"{ChipId}::{SlotContent?.SceneObject.Name}::{SpawnEffect?.SceneObject.Name}::{DelayBetweenEffectAndSpawn}";
}

/// <summary>The bonuses that can be bought, by chip id.</summary>
public sealed class MapBombByChipId : DataAsset
{
    [Authored] private ExtraBonusSpawnConfig[] _items = [];

    public ExtraBonusSpawnConfig GetExtraBonusSpawnConfigByChipId(int chipId)
    {
        foreach (var item in _items)
            if (item.ChipId == chipId)
                return item;
        return ExtraBonusSpawnConfig.Empty;
    }
}
