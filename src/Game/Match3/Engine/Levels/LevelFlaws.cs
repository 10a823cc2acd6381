namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>What can be wrong with a level by itself, whatever contents the game knows.</summary>
internal static class LevelFlaws
{
    /// <summary>Far beyond any screen, yet small enough to be built.</summary>
    private const int LargestSide = 64;

    /// <summary>Removes the records that cannot be played and tells of each. Fails when no field remains.</summary>
    public static List<string> TakeOut(LevelDesign design)
    {
        var field = design.fieldSize;
        if (!IsWithin(field, new Int2(LargestSide, LargestSide)))
            throw new FormatException($"the field size {field} is not between (1, 1) and ({LargestSide}, {LargestSide})");

        var flaws = new List<string>();
        var positions = new HashSet<Int2>();
        var placeholders = new HashSet<int>();

        // Beside the field is right, such as a store that teleports empty.
        Remove(design.slots, slot => !slot.position.IsItHit(-LargestSide, -LargestSide, LargestSide, LargestSide),
            slot => $"the slot at {slot.position} lies too far from the field");
        Remove(design.slots, slot => !positions.Add(slot.position),
            slot => $"a second slot at {slot.position} is left out");
        Remove(design.hiddenAreas, area => !IsWithin(area.Size, field),
            area => $"the hidden area at {area.Position} has the size {area.Size} in a field of {field}");
        Remove(design.GeneratorPatterns, list => list.Patterns.Count == 0,
            _ => "a list of generator patterns is empty");
        Remove(design.RandomColorChipPatterns, group => !placeholders.Add(group.GroupId),
            group => $"a second group of the placeholder colour {group.GroupId} is left out");
        if (design.UsedPreset.Preset is null or [])
        {
            flaws.Add($"the colour preset '{design.UsedPreset.Name}' has no colours, the default one is used");
            design.UsedPreset = PresetColorChipData.Default;
        }
        if (design.slots.Count == 0)
            throw new FormatException("the field has no slots");
        return flaws;

        void Remove<T>(List<T> records, Predicate<T> isWrong, Func<T, string> describe) => records.RemoveAll(record =>
        {
            if (!isWrong(record))
                return false;
            flaws.Add(describe(record));
            return true;
        });
    }

    private static bool IsWithin(Int2 size, Int2 largest) => size.IsItHit(1, 1, largest.x, largest.y);
}
