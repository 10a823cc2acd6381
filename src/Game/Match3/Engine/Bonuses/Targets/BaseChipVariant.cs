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

/// <summary>Picks a stand-in for a chip.</summary>
public sealed class BaseChipVariantsProvider
{
    [Authored] private List<BaseChipVariant> _baseChipVariants = [];

    public bool IsValid => _baseChipVariants.Count > 0;

    /// <summary>Any of the first entry for the chip.</summary>
    public BaseChip? GetBaseChipVariant(BaseChip referenceChip) =>
        _baseChipVariants.Find(variant => variant.Reference?.SceneObject.Name == referenceChip.SceneObject.Name)?.Variants.GetRandom();
}
