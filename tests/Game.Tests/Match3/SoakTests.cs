using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

/// <summary>
/// Whole games of legal moves at random, over all levels and the board with everything in turn: each must end, leave nothing behind and be the
/// same once more. The classes share the games among as many processes. CI=true plays more of them.
/// </summary>
public abstract class SoakTests : LevelTest
{
    private const int Shares = 8;

    private static readonly int Games = Environment.GetEnvironmentVariable("CI") == "true" ? 300 : 10;

    public static IEnumerable<TheoryDataRow<int>> SeedsOf(int share) =>
        Enumerable.Range(0, Games).Where(seed => seed % Shares == share).Select(seed => new TheoryDataRow<int>(seed));

    protected void PlaysToTheEnd(int seed)
    {
        string[] levels = ["jumble", .. Assets.Load<Match3ResourcesProvider>("match3/resources")!.GetAllLevelIds()];
        Start(levels[seed % levels.Length], (ulong)seed);
        PlayToEnd();
        AssertNothingIsLeft();
        Assert.DoesNotContain(Host.LogLines, line => line.StartsWith("Error") || line.StartsWith("Warning"));
    }

    public sealed class First : SoakTests
    {
        [Theory, MemberData(nameof(SeedsOf), 0)]
        public void Plays(int seed) => PlaysToTheEnd(seed);
    }

    public sealed class Second : SoakTests
    {
        [Theory, MemberData(nameof(SeedsOf), 1)]
        public void Plays(int seed) => PlaysToTheEnd(seed);
    }

    public sealed class Third : SoakTests
    {
        [Theory, MemberData(nameof(SeedsOf), 2)]
        public void Plays(int seed) => PlaysToTheEnd(seed);
    }

    public sealed class Fourth : SoakTests
    {
        [Theory, MemberData(nameof(SeedsOf), 3)]
        public void Plays(int seed) => PlaysToTheEnd(seed);
    }

    public sealed class Fifth : SoakTests
    {
        [Theory, MemberData(nameof(SeedsOf), 4)]
        public void Plays(int seed) => PlaysToTheEnd(seed);
    }

    public sealed class Sixth : SoakTests
    {
        [Theory, MemberData(nameof(SeedsOf), 5)]
        public void Plays(int seed) => PlaysToTheEnd(seed);
    }

    public sealed class Seventh : SoakTests
    {
        [Theory, MemberData(nameof(SeedsOf), 6)]
        public void Plays(int seed) => PlaysToTheEnd(seed);
    }

    public sealed class Eighth : SoakTests
    {
        [Theory, MemberData(nameof(SeedsOf), 7)]
        public void Plays(int seed) => PlaysToTheEnd(seed);
    }
}
