/*
 * Compares the colours named in slots, generator patterns and curtains with the preset that the
 * level uses, and collects a message for each stray one. Slots and generator queues share
 * FindWrongColors, which knows the exceptions and looks into colour patterns. Whether the level
 * has a cactus is worked out first and kept in a field for that search.
 */
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>A level names only the colours that it plays with.</summary>
public sealed class ColorPresetsValidator : BaseLevelDesignValidator
{
    /// <summary>
    /// One content may carry several colours, so the search goes through all these parameters and
    /// can report more than one of them.
    /// </summary>
    private static readonly string[] ColorParameters =
    [
        LevelItemAttributes.COLOR, LevelItemAttributes.COLOR_1, LevelItemAttributes.COLOR_2, LevelItemAttributes.COLOR_3, LevelItemAttributes.COLOR_4,
    ];

    /// <summary>Gives purple chips, whatever the level plays with. None before the game has one.</summary>
    [Authored] private BaseSlotContent? _uskoCactus = null;

    [Authored] private Curtain _curtain = null!;
    private bool _hasCactus;

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design)
    {
        // Must be set before the checks below run, because they read it; it is worked out anew for
        // each level, so that nothing is left from the one before.
        _hasCactus = _uskoCactus is not null && design.slots.Exists(slot => slot.GetSlotContent(_uskoCactus.SceneObject.Name) is not null);
        var used = design.UsedPreset.Preset;
        return [.. CheckSlots(design), .. CheckGenerators(design), .. from area in design.hiddenAreas
            where area.IsCurtain(_curtain) && !used.Contains(area.TargetColor)
            select $"Curtain {area.Index} has target color {area.TargetColor}, but it does not contain in used colors!"];
    }

    private IEnumerable<string> CheckSlots(LevelDesign design) =>
        from slot in design.slots
        from content in slot.content
        from wrong in FindWrongColors(design, content.parameters)
        select $"{(wrong.IsPattern ? "Color pattern in slot" : "Slot")} [{slot.position.x}, {slot.position.y}] has color {wrong.Color}, but it is no in used colors!";

    private IEnumerable<string> CheckGenerators(LevelDesign design)
    {
        foreach (var pattern in design.GetAllGeneratorPatterns())
        {
            // Items without spawn parameters name no colour and are passed over.
            foreach (var item in pattern.QueueItemsParameters)
                foreach (var (color, _) in FindWrongColors(design, item.SpawnParameters ?? []))
                    yield return $"Generator {pattern.PatternId} has color {color}, but it is no in used colors!";
            // The first item of the pattern is left out, and so are items with a weight below 1.
            foreach (var item in pattern.PatternItemsParameters.Skip(1))
                if (item.Weight >= 1 && item.SpawnParameters?.Find(LevelItemAttributes.COLOR) is { ItemColor: var color } && !design.UsedPreset.Preset.Contains(color))
                    yield return $"Default generator has color {color}, but it is no in used colors!";
        }
    }

    /// <summary>
    /// Yields the colour at fault, and whether it was named directly or came from a pattern.
    /// </summary>
    private IEnumerable<(ItemColor Color, bool IsPattern)> FindWrongColors(LevelDesign design, List<LevelParameter> parameters)
    {
        var used = design.UsedPreset.Preset;
        foreach (var name in ColorParameters)
        {
            // A missing parameter and the universal colour name no particular colour, so neither
            // can be wrong.
            if (parameters.Find(name) is not { ItemColor: var color } || color == ItemColor.Universal || used.Contains(color))
                continue;
            // These values stand for a pattern of the level, not a colour, so the colours selected
            // in that pattern are tested instead.
            if (color is >= ItemColor.UniversalPattern_1 and <= ItemColor.UniversalPattern_5)
            {
                // One stray colour is enough for a pattern: if it selects A, B and C and the
                // preset has only A, just B is reported. An unknown pattern yields nothing.
                foreach (var selected in (design.GetRandomChipPattern((int)color)?.SelectedColors ?? []).Except(used).Take(1))
                    yield return (selected, true);
            }
            else if (color != ItemColor.Purple || !_hasCactus)
            {
                // Purple gets here only on a level without a cactus.
                yield return (color, false);
            }
        }
    }
}
