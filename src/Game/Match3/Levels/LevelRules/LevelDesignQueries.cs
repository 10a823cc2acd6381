using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.HollinOfUsko.Match3.Impl;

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

    /// <summary>Where areas overlap, the first one counts.</summary>
    public static HiddenAreaLevelData? FindHiddenArea(this LevelDesign design, Int2 position) => design.hiddenAreas.Find(area => area.ContainsPoint(position));

    /// <summary>The slots of each line of a kind. Lines that lie end to end are one.</summary>
    public static IEnumerable<List<Int2>> FindLines(this LevelDesign design, UskoCompositeLineBlocker template)
    {
        var step = SideUtils.ToInt2(template.TailDirection);
        var pieces = design.slots.Where(slot => slot.GetSlotContent(template.SceneObject.Name) is not null).Select(slot => slot.position).ToHashSet();
        foreach (var head in pieces.Where(position => !pieces.Contains(position - step)))
        {
            List<Int2> line = [head];
            while (pieces.Contains(line[^1] + step))
                line.Add(line[^1] + step);
            yield return line;
        }
    }
}
