using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>How a boomerang chooses its targets when it is mixed with a certain chip.</summary>
public sealed class ChipMixingConfigPair
{
    [Authored] public BaseChip? Chip = null;
    [Authored] public LocalMixingConfig LocalMixingConfig = new();
}
