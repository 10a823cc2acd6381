namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>Names the group whose balance the player has.</summary>
public interface IM3BalanceVariantProvider
{
    string GetLevelBalanceVariant();
}
