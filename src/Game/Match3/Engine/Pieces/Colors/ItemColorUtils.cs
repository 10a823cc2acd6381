/*
 * Answers which colours can be on a chip, which can match and how each is displayed. The tests
 * build on IsPhysical, a range check on the enum's numbers, and add the special values they
 * accept. Display goes another way, through AllColorsDict. A new chip colour therefore has to be
 * entered in the range, in Physical and in the dictionary alike.
 */
using System.Collections.Immutable;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

public static class ItemColorUtils
{
    public static readonly Color Red = new(0.85f, 0.11f, 0);
    public static readonly Color Green = new(0.59f, 0.9f, 0.09f);
    public static readonly Color Blue = new(0.04f, 0.41f, 0.99f);
    public static readonly Color Yellow = new(1, 0.84f, 0);
    public static readonly Color Purple = new(0.95f, 0.09f, 0.98f);
    public static readonly Color Cyan = new(0, 1, 1);
    public static readonly Color Silver = new(0.4f, 0.4f, 0.4f);
    public static readonly Color Pink = new(0.98f, 0.53f, 0.67f);
    public static readonly Color Brilliant = new(0.24f, 0.37f, 0.54f);
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color UniversalPattern = new(0, 0, 0);

    /// <summary>The colours that a chip can have.</summary>
    public static readonly ImmutableArray<ItemColor> Physical =
    [
        ItemColor.Yellow, ItemColor.Green, ItemColor.Blue, ItemColor.Red, ItemColor.Purple,
        ItemColor.Silver, ItemColor.Cyan, ItemColor.Pink, ItemColor.Brilliant,
    ];

    /// <summary>
    /// Has to stand below Physical, because static fields are filled in the order of the text and
    /// this would otherwise copy an empty default.
    /// </summary>
    public static readonly ImmutableArray<ItemColor> BaseColors = Physical;

    /// <summary>
    /// Also depends on that order: above the Color fields it would store their default values. The
    /// placeholders share one colour.
    /// </summary>
    public static readonly IReadOnlyDictionary<ItemColor, Color> AllColorsDict =
        new Dictionary<ItemColor, Color>(new ItemColorComparer())
        {
            [ItemColor.Yellow] = Yellow,
            [ItemColor.Green] = Green,
            [ItemColor.Blue] = Blue,
            [ItemColor.Red] = Red,
            [ItemColor.Purple] = Purple,
            [ItemColor.Silver] = Silver,
            [ItemColor.Cyan] = Cyan,
            [ItemColor.Pink] = Pink,
            [ItemColor.Brilliant] = Brilliant,
            [ItemColor.Uncolored] = White,
            [ItemColor.UniversalPattern_1] = UniversalPattern,
            [ItemColor.UniversalPattern_2] = UniversalPattern,
            [ItemColor.UniversalPattern_3] = UniversalPattern,
            [ItemColor.UniversalPattern_4] = UniversalPattern,
            [ItemColor.UniversalPattern_5] = UniversalPattern,
            [ItemColor.Unknown] = White,
        };

    /// <summary>
    /// Relies on the chip colours having unbroken numbers, from Yellow at 0 to Brilliant at 8.
    /// </summary>
    public static bool IsPhysical(ItemColor color) => color is >= ItemColor.Yellow and <= ItemColor.Brilliant;

    public static bool IsBasicColor(ItemColor color) => IsPhysical(color);

    /// <summary>
    /// Unknown passes, but Uncolored, Universal and the placeholders do not.
    /// </summary>
    public static bool IsColored(ItemColor color) => color == ItemColor.Unknown || IsPhysical(color);

    public static bool IsMatchable(ItemColor colorId) => colorId == ItemColor.Universal || IsPhysical(colorId);

    /// <summary>
    /// Red matches Red and Universal, but not Blue. Equal colours are not enough: Unknown with
    /// Unknown fails, and so does a placeholder with itself, since neither passes IsMatchable.
    /// </summary>
    public static bool IsMatchableWith(ItemColor firstColor, ItemColor secondColor) =>
        IsMatchable(firstColor)
        && IsMatchable(secondColor)
        && (firstColor == secondColor || firstColor == ItemColor.Universal || secondColor == ItemColor.Universal);

    public static Color ToDisplayColor(ItemColor color)
    {
        // A colour with no entry gives a warning and the default Color instead of an exception.
        if (AllColorsDict.TryGetValue(color, out var displayColor))
            return displayColor;
        Log.Warning($"#ItemColorUtils# {color} has no display colour");
        return default;
    }
}
