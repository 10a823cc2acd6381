/*
 * Leaves the course of a mix to a chip that implements IMixable, with the other chip as its
 * partner. Prepare and Destroying are overridden for this, and the routine itself comes from
 * GetMixingRoutine.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

/// <summary>A mix that one of its two chips runs.</summary>
public class MixableChipMix : ChipExplosionMix
{
    public override void Prepare(BaseChip firstChip, BaseChip secondChip) => throw new NotImplementedException();

    protected override IEnumerator Destroying() => throw new NotImplementedException();

    /// <summary>
    /// Returns the chip's own routine unchanged. The roles are already settled by the arguments, so
    /// an override can wrap or replace the mixing without choosing the chips again.
    /// </summary>
    protected virtual IEnumerator GetMixingRoutine(IMixable mixableChip, BaseChip otherChip) => mixableChip.Mixing(otherChip);
}
