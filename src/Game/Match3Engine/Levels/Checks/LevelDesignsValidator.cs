/*
 * Checks one design at a time with validators that the caller hands in, and gives the result as a
 * bool. Entries of the validator array may be null.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Checks levels and logs what is wrong with them.</summary>
public sealed class LevelDesignsValidator(
    IMatch3ResourcesProvider match3ResourcesProvider, IMatch3ItemsProvider match3ItemsProvider,
    BoomerangTargetContentCommonConfig boomerangTargetConfig)
{
    /// <summary>
    /// Public, so other code can write or filter log lines by the same prefix.
    /// </summary>
    public const string VALIDATOR_LOG_PREFIX = "#LevelDesignsValidatorTool# ";

    public bool ValidateLevel(string levelName, LevelDesign design, BaseLevelDesignValidator?[] validators, string levelsChartName) =>
        throw new NotImplementedException();
}
