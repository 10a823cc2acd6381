/*
 * Plays a level through with random moves on a fresh headless host and writes down the whole board
 * before each move, then compares two such texts. Equal seeds must give equal text and another
 * seed a different one, so chance that doesn't come from the seed shows up as a difference.
 */
using System.Text;
using Engine.Injection;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Workbench;
using Workbench.Levels;

namespace Game.Tests.Match3;

public sealed class SameSeedTests
{
    [Theory]
    [InlineData("mixes_5_1")]
    [InlineData("curtains_11_1")]
    public void OneSeedGivesOneGame(string level)
    {
        var game = Record(level, seed: 7);
        Assert.Equal(game, Record(level, seed: 7));
        Assert.NotEqual(game, Record(level, seed: 8));
    }

    /// <summary>The field before every move of a game.</summary>
    private static string Record(string level, ulong seed)
    {
        using var host = new HeadlessHost();
        WorkbenchComponents.Use();
        LevelStarter.FirstLevel = level;
        LevelStarter.IsEndless = false;
        // Seeded before the scene loads, so that what loading draws by chance depends on the seed
        // too.
        Randomness.Seed(seed);
        host.Load("match3");
        var services = Container.Root.Resolve<SceneContextRegistry>();
        var match3 = services.Latest!.Container.Resolve<IMatch3Module>();
        host.StepUntil(() => RandomPlayer.HasTurn);
        var record = new StringBuilder();
        while (match3.LevelSession.Value is not null)
        {
            if (RandomPlayer.HasTurn)
            {
                foreach (var slot in services.Latest!.Container.Resolve<Slots>().All)
                    record.Append($"{slot.Chip?.SceneObject.Name} {slot.Color} ");
                // The frame number makes timing part of the comparison: the same board reached a
                // frame later is another game.
                record.AppendLine($"after {GameTime.Frame} frames");
                RandomPlayer.TryMove();
            }
            host.Step();
        }
        return record.ToString();
    }
}
