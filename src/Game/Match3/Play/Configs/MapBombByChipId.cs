namespace Orvat.HollinOfUsko.Match3.Impl;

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
