using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>A chip and those that may stand in for it.</summary>
public sealed class BaseChipVariant
{
    [Authored] private BaseChip? _reference = null;
    [Authored] private List<BaseChip> _variants = [];

    public BaseChip? Reference => _reference;

    public List<BaseChip> Variants => _variants;
}
