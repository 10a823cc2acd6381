using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A blow wave: where it starts, seen from the exploded slot, and where it goes.</summary>
public record struct BlowWaveData(Int2 Offset, Side Side);
