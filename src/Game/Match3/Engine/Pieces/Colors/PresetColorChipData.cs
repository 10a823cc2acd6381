namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>A named set of colours that a level plays with.</summary>
public record struct PresetColorChipData(string Name, List<ItemColor> Preset)
{
    public const int MAX_USED_COLORS_IN_LEVEL = 5;

    public static PresetColorChipData Default => new(
        "default",
        [ItemColor.Yellow, ItemColor.Green, ItemColor.Blue, ItemColor.Red, ItemColor.Purple]);

    public override readonly string ToString() => string.Join("; ", Preset);
}
