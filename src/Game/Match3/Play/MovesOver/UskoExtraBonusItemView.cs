using Engine.UI;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A bonus that comes with the moves, and flies to the field from where it is shown.</summary>
public sealed class UskoExtraBonusItemView : Component, IDataConsumer<ExtraBonusSpawnConfig>
{
    [Authored] private Image? _imageItem = null;
    private ExtraBonusSpawnConfig _data = ExtraBonusSpawnConfig.Empty;

    /// <summary>None for a bonus that content does not know.</summary>
    public ExtraBonusSpawnData? ExtraBonusSpawnData => _data.SlotContent is not { } bonus ? null
        : new ExtraBonusSpawnData(_data.ChipId, bonus, _data.SpawnEffect, Transform.GetPlaceOnField(), 0, _data.DelayBetweenEffectAndSpawn);

    public void SetData(ExtraBonusSpawnConfig data)
    {
        _data = data;
        if (_imageItem is not null)
            _imageItem.Sprite = data.Icon;
        ShowIcon();
    }

    public void ShowIcon() => SetIconVisible(true);

    public void HideIcon() => SetIconVisible(false);

    private void SetIconVisible(bool isVisible)
    {
        if (_imageItem is not null)
            _imageItem.Enabled = isVisible;
    }
}
