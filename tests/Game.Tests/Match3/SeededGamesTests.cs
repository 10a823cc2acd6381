/*
 * Plays eight levels with the seeds 1 to 6, 48 games in all, and asks of each only that it ends,
 * whether won or lost.
 */
namespace Game.Tests.Match3;

public sealed class SeededGamesTests : LevelTest
{
    private static readonly string[] Levels = ["meadow", "ring", "steps", "acorns", "curtains", "fences", "hedge", "portals"];

    public static TheoryData<string, ulong> Games => [.. from seed in Enumerable.Range(1, 6) from level in Levels select (level, (ulong)seed)];

    [Theory]
    [MemberData(nameof(Games))]
    public void AGameOfRandomMovesEnds(string level, ulong seed)
    {
        Randomness.Seed(seed);
        Start(level);
        PlayToEnd();
        Assert.NotNull(IsWon);
    }
}
