using Orvat.HollinOfUsko.M3Segmentation;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Names the group whose balance the player has.</summary>
public interface IM3BalanceVariantProvider
{
    string GetLevelBalanceVariant();
}

/// <inheritdoc cref="IM3BalanceVariantProvider"/>
public sealed class M3BalanceVariantProvider(IMatch3Segmentation match3Segmentation) : IM3BalanceVariantProvider
{
    public string GetLevelBalanceVariant() => match3Segmentation.GetCurrentSegment();
}
