/*
 * Reports a level whose isReshuffleBlocked flag is set, with a single message, and returns null
 * for others; it needs no data from Initialize.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>The game may always shuffle.</summary>
public sealed class BlockReshuffleValidator : BaseLevelDesignValidator
{
    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[]? GetLevelDesignValidationMessages(LevelDesign design) =>
        design.isReshuffleBlocked ? ["Reshuffle blocked. It is forbidden!"] : null;
}
