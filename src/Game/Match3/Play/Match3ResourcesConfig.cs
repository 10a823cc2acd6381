using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What players earn on the field, and from which stage on.</summary>
public sealed class Match3ResourcesConfig : DataAsset
{
    [Authored] private ItemColor _resourcedColor = ItemColor.Yellow;
    [Authored] private int _progressUnlockCollectCoins = 0;
    [Authored] private int _progressUnlockCollectCrystals = 0;

    /// <summary>The colour whose chips count as coins.</summary>
    public ItemColor ResourcedColor => _resourcedColor;

    public int ProgressUnlockCollectCoins => _progressUnlockCollectCoins;

    public int ProgressUnlockCollectCrystals => _progressUnlockCollectCrystals;
}
