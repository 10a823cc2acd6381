/*
 * Tests the geometry behind matching three: whether a colour would complete a line at a cell, and
 * whether the listed swap moves really lead to such a line. Fields are dictionaries from position
 * to colour in which free cells are simply absent. The first test draws them as text, the second
 * builds one for each move.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;

namespace Game.Tests.Match3Engine;

public class MatchThreeUtilsTests
{
    /// <summary>A letter for each colour, "." for a free cell, "?" for the cell in question, which would be red.</summary>
    [Theory]
    [InlineData("rr?", true)]
    [InlineData("r?r", true)]
    [InlineData(".?rr", true)]
    [InlineData("r|r|?", true)]
    [InlineData("r|?|r", true)]
    [InlineData("r.|?r", false)]
    [InlineData("r.?", false)]
    [InlineData("rb?", false)]
    public void AColourMakesALineOnlyWithTwoNeighboursInARow(string field, bool isLine)
    {
        // In "r.|?r" the cell has a red neighbour above and one to the right, but they lie in
        // different directions and make no line.
        var (colors, cell) = Read(field);
        Assert.Equal(isLine, MatchThreeUtils.IsItemInMatch3Combination(cell, ItemColor.Red, colors));
    }

    [Fact]
    public void EveryListedMoveEndsInALine()
    {
        var cell = new Int2(3, 3);
        var moves = MatchThreeUtils.GetPossibleMovesPositions(cell);
        // Joined to text so that moves are compared by their positions.
        Assert.Equal(16, moves.Select(move => string.Join(' ', move)).Distinct().Count());
        foreach (var move in moves)
        {
            // The first position holds the red chip to be moved, the next two the reds that wait
            // for it, and the last the blue chip it changes places with.
            var colors = new Dictionary<Int2, ItemColor>
            {
                [move[0]] = ItemColor.Red,
                [move[1]] = ItemColor.Red,
                [move[2]] = ItemColor.Red,
                [move[3]] = ItemColor.Blue,
            };
            Assert.True(MatchThreeUtils.IsSlotHasPossibleSwapMove(cell, colors, moves));
            (colors[move[0]], colors[move[3]]) = (colors[move[3]], colors[move[0]]);
            // After the swap the moved red stands at the last position and must complete the line.
            Assert.True(MatchThreeUtils.IsItemInMatch3Combination(move[3], ItemColor.Red, colors));
        }
    }

    /// <summary>
    /// "|" starts the next row, and y grows downwards in the text. The cell in question gets no
    /// colour of its own, and a letter other than "r" counts as blue.
    /// </summary>
    private static (Dictionary<Int2, ItemColor> Colors, Int2 Cell) Read(string field)
    {
        var colors = new Dictionary<Int2, ItemColor>();
        var cell = Int2.Undefined;
        var rows = field.Split('|');
        for (var y = 0; y < rows.Length; y++)
            for (var x = 0; x < rows[y].Length; x++)
                if (rows[y][x] == '?')
                    cell = new Int2(x, y);
                else if (rows[y][x] != '.')
                    colors[new Int2(x, y)] = rows[y][x] == 'r' ? ItemColor.Red : ItemColor.Blue;
        return (colors, cell);
    }
}
