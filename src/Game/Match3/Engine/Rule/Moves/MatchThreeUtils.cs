namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>Questions about colours on a grid, before there are chips.</summary>
public static class MatchThreeUtils
{
    private static readonly (Int2 Second, Int2 Third, Int2 Swap)[] MoveOffsets =
    [
        // Straight on to a line beyond the neighbour.
        (new(0, 2), new(0, 3), Int2.Up),
        (new(0, -2), new(0, -3), Int2.Down),
        (new(2, 0), new(3, 0), Int2.Right),
        (new(-2, 0), new(-3, 0), Int2.Left),
        // Sideways to the end of a line.
        (new(-1, -1), new(-1, -2), Int2.Left),
        (new(-1, 1), new(-2, 1), Int2.Up),
        (new(1, 1), new(1, 2), Int2.Right),
        (new(1, -1), new(2, -1), Int2.Down),
        (new(1, -1), new(1, -2), Int2.Right),
        (new(1, 1), new(2, 1), Int2.Up),
        (new(-1, 1), new(-1, 2), Int2.Left),
        (new(-1, -1), new(-2, -1), Int2.Down),
        // Sideways into a gap.
        (new(1, 1), new(1, -1), Int2.Right),
        (new(1, -1), new(-1, -1), Int2.Down),
        (new(-1, 1), new(-1, -1), Int2.Left),
        (new(1, 1), new(-1, 1), Int2.Up),
    ];

    public static void Shuffle<T>(IList<T> list) => Randomness.Game.Shuffle(list);

    /// <summary>Whether the colour would stand in a line of three.</summary>
    public static bool IsItemInMatch3Combination(Int2 itemPosition, ItemColor itemColor, IReadOnlyDictionary<Int2, ItemColor> fieldSlots)
    {
        return CountAlong(Int2.Right) + CountAlong(Int2.Left) >= 2 || CountAlong(Int2.Up) + CountAlong(Int2.Down) >= 2;

        int CountAlong(Int2 step) => !HasColor(step) ? 0 : HasColor(step * 2) ? 2 : 1;

        bool HasColor(Int2 offset) => fieldSlots.TryGetValue(itemPosition + offset, out var color) && color == itemColor;
    }

    public static ItemColor[] SelectColorsForSlotWithoutMatches(
        ItemColor[] allowedColors, Int2 targetSlotPosition, IReadOnlyDictionary<Int2, ItemColor> existingSlotColors) =>
        Array.FindAll(allowedColors, color => !IsItemInMatch3Combination(targetSlotPosition, color, existingSlotColors));

    public static ItemColor GetWeightedRandomColor(
        ItemColor[] allowedColors, LevelDesign level, IMatch3ResourcesProvider resourcesProvider)
    {
        if (allowedColors.Length < 2)
            return allowedColors.FirstOrDefault();
        var defaultChipName = resourcesProvider.DefaultChip.SceneObject.Name;
        var weights = Array.ConvertAll(
            allowedColors, color => level.GetColorWeight(color, resourcesProvider.DefaultPatternContent, defaultChipName));
        var rest = Randomness.Game.Next(weights.Sum());
        for (var i = 0; i < weights.Length; i++)
        {
            rest -= weights[i];
            if (rest < 0)
                return allowedColors[i];
        }
        return allowedColors.GetRandom();
    }

    /// <summary>Whether one of the cell's moves, as <see cref="GetPossibleMovesPositions"/> lists them, makes a line of three.</summary>
    public static bool IsSlotHasPossibleSwapMove(Int2 pos, IReadOnlyDictionary<Int2, ItemColor> fieldColors, Int2[][] allMoves)
    {
        if (!fieldColors.TryGetValue(pos, out var color))
            return false;
        foreach (var move in allMoves)
            if (HasColor(move[0]) && HasColor(move[1]) && HasColor(move[2])
                && fieldColors.TryGetValue(move[3], out var replaced) && replaced != color)
                return true;
        return false;

        bool HasColor(Int2 cell) => fieldColors.TryGetValue(cell, out var found) && found == color;
    }

    /// <summary>All ways to a line of three: the cell itself, the two it joins, and the neighbour it changes places with.</summary>
    public static Int2[][] GetPossibleMovesPositions(Int2 pos) =>
        Array.ConvertAll(MoveOffsets, move => new[] { pos, pos + move.Second, pos + move.Third, pos + move.Swap });
}
