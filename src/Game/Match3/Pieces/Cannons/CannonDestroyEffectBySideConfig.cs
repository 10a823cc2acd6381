/*
 * Looks up a shot's effect by side; the first entry for that side wins, and a side without one
 * gives null, since Find then returns an empty struct.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>What a cannon's shot looks like to each side.</summary>
public sealed class CannonDestroyEffectBySideConfig : DataAsset
{
    public List<DestroyEffectBySide> DestroyEffectsBySides { get; set; } = [];

    public IEffect? GetDestroyEffectBySide(Side side) => DestroyEffectsBySides.Find(effect => effect.Side == side).DestroyEffect;
}

public record struct DestroyEffectBySide(Side Side, IEffect? DestroyEffect);
