using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3;

public sealed class ObstacleLevelTests : LevelTest
{
    [Theory]
    [InlineData("portals")]
    [InlineData("hedge")]
    [InlineData("fences")]
    [InlineData("curtains")]
    [InlineData("acorns")]
    public void ALevelFillsAgainAfterEveryMove(string level)
    {
        Start(level);
        var playable = Slots.All.Where(slot => !slot.IsImaginary).ToList();
        while (IsWon is null)
        {
            var moves = FindMoves();
            Assert.NotEmpty(moves);
            var move = moves.GetRandom();
            Play(move.From, move.To);
            if (IsWon is null)
                Assert.All(playable, slot => Assert.True(slot.Chip is not null || slot.IsUnderHiddenArea, $"{slot} is empty"));
        }
    }
}
