using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3Engine;

public class ShufflerTests
{
    [Theory]
    [InlineData("rgbr|gbrg|brgb|rgbr")]
    [InlineData("rgbryg|gyrgbr|brygbr|ygbrgy|rbgyrb|gyrbgy")]
    [InlineData("rrb|bgg|yyr")]
    public void AShuffledFieldHasAMoveAndNoMatch(string field)
    {
        for (var seed = 1ul; seed <= 20; seed++)
        {
            using var board = new ColorBoard(field);
            Randomness.Seed(seed);
            var chips = board.Services.Slots.All.Select(slot => slot.Chip!).ToHashSet();
            var shuffler = Create(board);

            Assert.True(shuffler.Shuffle(isOnlyColorChipsShuffle: true, isMoveOnlyUnderColorChipsGenerators: false));
            Assert.True(chips.SetEquals(board.Services.Slots.All.Select(slot => slot.Chip!)));
            Assert.True(board.Moves.IsExistAnyMove());
            Assert.False(shuffler.HasFieldMatch());
        }
    }

    [Fact]
    public void ChipsGoBackWhereNoLineIsPossible()
    {
        using var board = new ColorBoard("rr|rr");
        var chips = board.Services.Slots.All.Select(slot => slot.Chip).ToList();
        Assert.False(Create(board).Shuffle(isOnlyColorChipsShuffle: true, isMoveOnlyUnderColorChipsGenerators: false));
        Assert.Equal(chips, board.Services.Slots.All.Select(slot => slot.Chip));
    }

    [Theory]
    [InlineData("rrbbg", "rrrbg")]
    [InlineData("rrbbb", "rrbbb")]
    public void AColourWithTooFewChipsGetsMore(string field, string expected)
    {
        using var board = new ColorBoard(field);
        Create(board).TryRepaintChipsForShuffleToMinimalMatchCount(null);
        Assert.Equal(expected, string.Concat(board.Services.Slots.All.Select(slot => char.ToLowerInvariant($"{slot.Color}"[0]))));
    }

    private static Shuffler Create(ColorBoard board) =>
        new(board.Services.Session, board.Services.Slots, board.Services.Container.Resolve<Match3Field>());
}
