using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Chips;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

/// <summary>
/// Whole games of legal moves at random: each must end and leave nothing behind. They are played on all levels and the board with everything in
/// turn, and on boards that nobody thought out, each drawn from its seed. The classes share the games among as many processes. CI=true plays
/// more of them.
/// </summary>
public abstract class SoakTests : LevelTest
{
    private const int Shares = 8;

    private static readonly bool IsLong = Environment.GetEnvironmentVariable("CI") == "true";

    public enum On
    {
        Level,
        RandomBoard,
    }

    public static IEnumerable<TheoryDataRow<On, int>> GamesOf(int share) =>
        [.. Deal(On.Level, IsLong ? 300 : 10, share), .. Deal(On.RandomBoard, IsLong ? 1000 : 10, share)];

    protected void PlaysToTheEnd(On board, int seed)
    {
        if (board == On.Level)
            StartLevel(seed);
        else
            StartRandomBoard(seed);
        PlayToEnd();
        AssertNothingIsLeft();
        // The log tells the author what makes no sense, which random boards are full of.
        if (board == On.Level)
            Assert.DoesNotContain(Host.LogLines, line => line.StartsWith("Error") || line.StartsWith("Warning") && !line.EndsWith("mock usage!"));
    }

    private static IEnumerable<TheoryDataRow<On, int>> Deal(On board, int games, int share) =>
        Enumerable.Range(0, games).Where(seed => seed % Shares == share).Select(seed => new TheoryDataRow<On, int>(board, seed));

    private void StartLevel(int seed)
    {
        string[] levels = ["jumble", .. Assets.Load<Match3ResourcesProvider>("match3/resources")!.GetAllLevelIds()];
        Start(levels[seed % levels.Length], (ulong)seed);
    }

    private void StartRandomBoard(int seed)
    {
        Randomness.Seed((ulong)seed);
        Load(RandomBoard.Draw(seed));
        WaitForMove();
    }

    public sealed class First : SoakTests
    {
        [Fact]
        public void RandomBoardsHaveEveryPieceOfTheGame()
        {
            Start("meadow");
            var boards = string.Concat(Enumerable.Range(0, 100).Select(seed => RandomBoard.Draw(seed).Text));
            var pieces = Services.Resolve<Content>().GetTemplateList<ILiveContent>()
                .Where(template => template is BaseSlotContent and not MockColorChip or BaseLevelExtension or BaseHiddenArea)
                .Select(template => template.SceneObject.Name)
                .Except(["Blaster", "Belt"]); // A half of a bonus, which the hints don't know, and what parts are put together to.
            Assert.All(pieces, name => Assert.True(boards.Contains($"\"{name}\""), $"{nameof(RandomBoard)} has no line for it"));
        }

        [Theory, MemberData(nameof(GamesOf), 0)]
        public void Plays(On board, int seed) => PlaysToTheEnd(board, seed);
    }

    public sealed class Second : SoakTests
    {
        [Theory, MemberData(nameof(GamesOf), 1)]
        public void Plays(On board, int seed) => PlaysToTheEnd(board, seed);
    }

    public sealed class Third : SoakTests
    {
        [Theory, MemberData(nameof(GamesOf), 2)]
        public void Plays(On board, int seed) => PlaysToTheEnd(board, seed);
    }

    public sealed class Fourth : SoakTests
    {
        [Theory, MemberData(nameof(GamesOf), 3)]
        public void Plays(On board, int seed) => PlaysToTheEnd(board, seed);
    }

    public sealed class Fifth : SoakTests
    {
        [Theory, MemberData(nameof(GamesOf), 4)]
        public void Plays(On board, int seed) => PlaysToTheEnd(board, seed);
    }

    public sealed class Sixth : SoakTests
    {
        [Theory, MemberData(nameof(GamesOf), 5)]
        public void Plays(On board, int seed) => PlaysToTheEnd(board, seed);
    }

    public sealed class Seventh : SoakTests
    {
        [Theory, MemberData(nameof(GamesOf), 6)]
        public void Plays(On board, int seed) => PlaysToTheEnd(board, seed);
    }

    public sealed class Eighth : SoakTests
    {
        [Theory, MemberData(nameof(GamesOf), 7)]
        public void Plays(On board, int seed) => PlaysToTheEnd(board, seed);
    }
}
