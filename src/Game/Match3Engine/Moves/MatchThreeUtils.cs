/*
 * Answers colour questions against a plain map from cell to colour, so a layout can be tested
 * before it holds any chips.
 */
namespace Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

/// <summary>Questions about colours on a grid, before there are chips.</summary>
public static class MatchThreeUtils
{
    public static void Shuffle<T>(IList<T> list) => throw new NotImplementedException();

    public static bool IsItemInMatch3Combination(Int2 itemPosition, ItemColor itemColor, IReadOnlyDictionary<Int2, ItemColor> fieldSlots) =>
        throw new NotImplementedException();

    /// <summary>
    /// Keeps, in their given order, the allowed colours for which IsItemInMatch3Combination says no
    /// at the target cell. The result is a new array and is empty when every colour would match, so
    /// a caller that draws from it must be ready for that.
    /// </summary>
    public static ItemColor[] SelectColorsForSlotWithoutMatches(
        ItemColor[] allowedColors, Int2 targetSlotPosition, IReadOnlyDictionary<Int2, ItemColor> existingSlotColors) =>
        Array.FindAll(allowedColors, color => !IsItemInMatch3Combination(targetSlotPosition, color, existingSlotColors));

    public static ItemColor GetWeightedRandomColor(
        ItemColor[] allowedColors, LevelDesign level, IMatch3ResourcesProvider resourcesProvider) => throw new NotImplementedException();

    public static bool IsSlotHasPossibleSwapMove(Int2 pos, IReadOnlyDictionary<Int2, ItemColor> fieldColors, Int2[][] allMoves) =>
        throw new NotImplementedException();

    public static Int2[][] GetPossibleMovesPositions(Int2 pos) => throw new NotImplementedException();
}
