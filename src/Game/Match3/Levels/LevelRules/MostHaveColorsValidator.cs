using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>Every level plays with certain colours.</summary>
public sealed class MostHaveColorsValidator : BaseLevelDesignValidator
{
    [Authored] private List<ItemColor> _mostHaveColors = [];

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design) =>
        [.. _mostHaveColors.Where(color => !design.UsedPreset.Preset.Contains(color)).Select(color => $"UsedPreset has no {color} color")];
}
