/*
 * Offers a replacement for a reference chip from an authored list; IsValid is false while that
 * list is empty.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Picks a stand-in for a chip.</summary>
public sealed class BaseChipVariantsProvider
{
    [Authored] private List<BaseChipVariant> _baseChipVariants = [];

    public bool IsValid => _baseChipVariants.Count > 0;

    public BaseChip? GetBaseChipVariant(BaseChip referenceChip) => throw new NotImplementedException();
}
