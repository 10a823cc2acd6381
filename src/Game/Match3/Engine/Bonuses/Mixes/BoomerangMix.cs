/*
 * Hands the mix to the boomerang's own Mixing together with the effects authored here, in place of
 * the plain call that MixableChipMix makes while it prepares.
 */
using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

/// <summary>A mix that a boomerang runs, with effects of the mix.</summary>
public sealed class BoomerangMix : MixableChipMix
{
    [Authored] private OverrideBoomerangMixEffectsData? _overrideMixEffectsData = null;

    protected override IEnumerator GetMixingRoutine(IMixable mixableChip, BaseChip otherChip)
    {
        if (mixableChip is IBoomerang boomerang)
            return boomerang.Mixing(otherChip, _overrideMixEffectsData);
        // A chip of another kind is logged and no exception is thrown, so the mix still runs, just
        // without these effects.
        Log.Exception(new InvalidOperationException(
            "#BoomerangMix# Unable to provide OverrideBoomerangMixEffectsData to mix because MixableChip " +
            $"{mixableChip} is not IBoomerang"));
        return base.GetMixingRoutine(mixableChip, otherChip);
    }
}
