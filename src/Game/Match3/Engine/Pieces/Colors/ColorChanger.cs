namespace Orvat.DeveVudodad.Match3.Impl.Core.Features;

/// <summary>
/// Gives every placeholder colour of a level a real one, drawn once for a session, so that no two placeholders share a colour.
/// </summary>
public sealed class ColorChanger
{
    private readonly Dictionary<ItemColor, ItemColor> _mixPalette;
    private readonly PresetColorChipData _presetColorChipData;

    public ColorChanger(IReadOnlyList<ColorGroup> colorGroupSet, PresetColorChipData presetColorChipData)
    {
        _presetColorChipData = presetColorChipData;
        _mixPalette = GetMixPalette(colorGroupSet);
    }

    public bool IsChangeColorsEnabled { get; set; } = true;

    public List<ItemColor> AllResultColors => _presetColorChipData.Preset;

    public ItemColor ChangeColor(ItemColor fromColor) =>
        IsChangeColorsEnabled ? _mixPalette.GetValueOrDefault(fromColor, fromColor) : fromColor;

    /// <summary>The placeholder that became a colour, or the colour itself.</summary>
    public ItemColor GetInstantColor(ItemColor repaintedColor)
    {
        foreach (var (placeholder, color) in _mixPalette)
            if (color == repaintedColor)
                return placeholder;
        return repaintedColor;
    }

    private static Dictionary<ItemColor, ItemColor> GetMixPalette(IReadOnlyList<ColorGroup> groups)
    {
        // Every way to colour the groups so far, a colour for each in their order.
        List<List<ItemColor>> palettes = [[]];
        foreach (var group in groups)
        {
            palettes = palettes.SelectMany(palette => FreeColors(group, palette), (palette, color) => palette.Append(color).ToList()).ToList();
            if (palettes.Count > 0)
                continue;
            Log.Exception(new InvalidOperationException($"#ColorChanger# Unable to set any color for PatternColor {group.GroupId}"));
            return [];
        }
        return groups.Zip(palettes.GetRandom()!).ToDictionary(pair => (ItemColor)pair.First.GroupId, pair => pair.Second);
    }

    /// <summary>Designers make a colour of the first group likelier by listing it more than once.</summary>
    private static IEnumerable<ItemColor> FreeColors(ColorGroup group, List<ItemColor> palette) =>
        palette.Count == 0 ? group.SelectedColors : group.SelectedColors.Except(palette);
}
