/*
 * Tests MovesFinder on boards drawn as text: which match patterns a scan finds, whether a possible
 * move is found, and which slot becomes the centre of a match. ColorBoard supplies the slots,
 * chips and finder, and is disposed after each case.
 */
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Game.Tests.Match3Engine;

public class MovesFinderTests
{
    [Theory]
    [InlineData("rrr|gbg", "M3 r3")]
    [InlineData("rrrrr|rgbgr", "M5 r5")]
    [InlineData("rrb|rrg", "M4Square r4")]
    [InlineData("rgb|rbg|rgb", "M3 r3")]
    [InlineData("rrg|brb", "")]
    [InlineData("rrrrrrrr", "M5 r5, M3 r3")]
    public void TheFirstPatternOfTheTableWins(string field, string expected)
    {
        using var board = new ColorBoard(field);
        // The number of "|" is the index of the last row, so the scan starts at its first slot.
        var solutions = board.Moves.ScanColorChipsSolutions(board[0, field.Count(letter => letter == '|')])!;
        Assert.Equal(expected, string.Join(", ", solutions.Select(
            solution => $"{solution.MatchType} {(solution.Color == ItemColor.Red ? "r" : "?")}{solution.CountChips}")));
    }

    /// <summary>
    /// In the first field the red at (2,1) can move up to complete the top row.
    /// </summary>
    [Theory]
    [InlineData("rrg|gbr|ygb", "(2, 1)")]
    [InlineData("rgb|gbr|brg", null)]
    [InlineData("rg.|gr.|...", null)]
    public void AMoveIsFoundAndTheFieldLeftAsItWas(string field, string? from)
    {
        using var board = new ColorBoard(field);
        // Remembered before the search, so that any chip moved to try a swap must be back
        // afterwards, with its ParentSlot right as well.
        var chips = board.Services.Slots.All.Select(slot => slot.Chip).ToList();
        Assert.Equal(from is not null, board.Moves.IsExistAnyMove(out var move));
        Assert.Equal(from, from is null ? null : $"{move.From}");
        Assert.Equal(chips, board.Services.Slots.All.Select(slot => slot.Chip));
        Assert.All(board.Services.Slots.All, slot => Assert.True(slot.Chip is null || slot.Chip.ParentSlot == slot));
    }

    [Fact]
    public void TheBonusGoesWhereThePlayerSwapped()
    {
        using var board = new ColorBoard("rrrrr");
        // Without a swap the middle of the five is chosen.
        Assert.Same(board[2, 0], board.Moves.ScanColorChipsSolutions(board[0, 0])![0].CentralSlot);
        LevelRule.LastSwapped.Add(board[1, 0]);
        Assert.Same(board[1, 0], board.Moves.ScanColorChipsSolutions(board[0, 0])![0].CentralSlot);
    }
}
