/*
 * Keeps two independent weight tables of the same type, so one content can be worth different
 * amounts to a boomerang carrying a bonus and to one striking a single slot.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>The weights for carried bonuses and for single targets.</summary>
public sealed class BoomerangTargetContentCommonConfig : DataAsset
{
    /// <summary>
    /// The null! only quiets the compiler: until the asset's data is filled in, both properties
    /// return null.
    /// </summary>
    [Authored] private BoomerangTargetContentWeightConfig _bonusTargetContentWeightConfig = null!;
    [Authored] private BoomerangTargetContentWeightConfig _pointTargetContentWeightConfig = null!;

    public BoomerangTargetContentWeightConfig BonusTargetContentWeightConfig => _bonusTargetContentWeightConfig;

    public BoomerangTargetContentWeightConfig PointTargetContentWeightConfig => _pointTargetContentWeightConfig;
}
