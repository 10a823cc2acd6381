using System.Collections;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Mixes;

/// <summary>A mix that one of its two chips runs.</summary>
public class MixableChipMix : ChipExplosionMix
{
    private IEnumerator? _logic;

    /// <summary>The chip with the higher priority runs the mix, the first of equals.</summary>
    public override void Prepare(BaseChip firstChip, BaseChip secondChip)
    {
        base.Prepare(firstChip, secondChip);
        _logic = (firstChip, secondChip) switch
        {
            (IMixable first, IMixable second) when second.MixingPriority > first.MixingPriority => GetMixingRoutine(second, firstChip),
            (IMixable first, _) => GetMixingRoutine(first, secondChip),
            (_, IMixable second) => GetMixingRoutine(second, firstChip),
            _ => throw Refuse(),
        };
    }

    protected override IEnumerator Destroying()
    {
        yield return _logic;
    }

    protected virtual IEnumerator GetMixingRoutine(IMixable mixableChip, BaseChip otherChip) => mixableChip.Mixing(otherChip);

    /// <summary>A mix that never starts would keep the field busy.</summary>
    private InvalidOperationException Refuse()
    {
        Kill();
        return new InvalidOperationException("IMixableChipMix: one of mixed chips must implement IMixable interface");
    }
}
