using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>What several rules ask of a level or of the templates that they name.</summary>
internal static class LevelDesignQueries
{
    public static List<string> GetNames(this IEnumerable<SelectableInEditorContent<BaseSlotContent>> contents) =>
        [.. contents.Select(content => content.Content!.SceneObject.Name)];

    public static bool HasAny(this SlotSettings slot, ICollection<string> names) => slot.content.Exists(content => names.Contains(content.name));

    /// <summary>An unnamed hidden area is a curtain.</summary>
    public static bool IsCurtain(this HiddenAreaLevelData area, Curtain curtain) => curtain.IsCurtainName(area.Name);

    public static IEnumerable<GeneratorPatternData> GetAllGeneratorPatterns(this LevelDesign design) =>
        design.GeneratorPatterns.SelectMany(list => list.Patterns);
}
