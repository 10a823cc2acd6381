/*
 * Looks for a content of each of two authored lists, and reports the level if both are there.
 * LevelDesign.HasContent decides what matches, from the whole SlotContentData.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>As <see cref="ForbiddenContentGroupsValidator"/>, for contents that are set up in a certain way.</summary>
public sealed class ForbiddenParametrizedContentGroupValidator : BaseLevelDesignValidator
{
    public const string LEVEL_INVALID_MESSAGE = "Level contains both: {0} and {1}. It Is Forbidden!";

    [Authored] private List<SlotContentData> _firstGroup = [];
    [Authored] private List<SlotContentData> _secondGroup = [];

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    /// <summary>
    /// The message names the first match in the order of each list; an empty list matches nothing,
    /// so the level passes.
    /// </summary>
    public override string[] GetLevelDesignValidationMessages(LevelDesign design) =>
        _firstGroup.Find(design.HasContent) is { } first && _secondGroup.Find(design.HasContent) is { } second
            ? [string.Format(null, LEVEL_INVALID_MESSAGE, first, second)]
            : [];
}
