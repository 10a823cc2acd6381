using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Picks a stand-in for a chip.</summary>
public sealed class BaseChipVariantsProvider
{
    [Authored] private List<BaseChipVariant> _baseChipVariants = [];

    public bool IsValid => _baseChipVariants.Count > 0;

    /// <summary>Any of the first entry for the chip.</summary>
    public BaseChip? GetBaseChipVariant(BaseChip referenceChip) =>
        _baseChipVariants.Find(variant => variant.Reference?.SceneObject.Name == referenceChip.SceneObject.Name)?.Variants.GetRandom();
}
