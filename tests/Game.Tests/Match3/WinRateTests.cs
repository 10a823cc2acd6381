using Engine;
using Gallery.Levels;

namespace Game.Tests.Match3;

public sealed class WinRateTests : LevelTest
{
    public static IEnumerable<TheoryDataRow<int>> Seeds() => Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("N")!)).Select(seed => new TheoryDataRow<int>(seed));

    [Theory, MemberData(nameof(Seeds))]
    public void Measure(int number)
    {
        var level = Environment.GetEnvironmentVariable("LV")!;
        var best = Environment.GetEnvironmentVariable("BEST") == "1";
        var seed = (ulong)number;
        Start(level, seed);
        var total = Session.CurrentMoves.Value;
        if (Environment.GetEnvironmentVariable("DUMP") == "1")
            Console.WriteLine(string.Join('\n', Slots.All.GroupBy(slot => slot.Y).OrderByDescending(row => row.Key)
                .Select(row => string.Join(' ', row.OrderBy(slot => slot.X).Select(slot => $"{slot.X}:{slot.Chip?.SceneObject.Name[..1] ?? "-"}{slot.Color.ToString()[..1]}")))));
        var left = total;
        while (IsWon is null)
        {
            left = Session.CurrentMoves.Value;
            var moves = FindMoves();
            var move = best ? ThoughtfulPlayer.ChooseMove() : moves[Randomness.Game.Next(moves.Count)];
            Play(move.From, move.To);
        }
        Console.WriteLine($"RESULT {level} {(best ? "best" : "random")} {seed} {IsWon} {total - left + 1}");
    }
}
