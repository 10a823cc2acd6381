using Orvat.Framework.Assets;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Game.Tests.Match3;

public sealed class LessonMovesTests : LevelTest
{
    /// <summary>Chips come by chance. So levels place some of them, where a move would not always be there.</summary>
    [Fact]
    public void EachLessonFindsItsMoveOnAnyBoard()
    {
        var levels = Assets.Entries.Select(entry => entry.Id).Where(id => id.StartsWith("match3/levels/")).ToList();
        var missing = new List<string>();
        foreach (var lesson in Assets.Load<MechanicUniversalTutorialsConfig>("match3/lessons/pieces")!.MechanicTutorials.Where(lesson => !lesson.IsWarning))
        {
            foreach (var level in levels.Where(level => level.Split('_')[^2] == lesson.GameStage.ToString()))
            {
                for (ulong seed = 1; seed <= 5; seed++)
                {
                    Start(level.Split('/')[^1], seed);
                    var pieces = lesson.HighlightedMechanicsReferences.Select(Services.Resolve<IAssets>().GetAsset).OfType<SceneObject>();
                    var reach = new PieceReach(Slots, [.. pieces]);
                    if (!FindMoves().Any(move => move.Potencial > 0 && move.From != move.To && reach.Find(move) is not null))
                        missing.Add($"{level}, seed {seed}");
                }
            }
        }
        Assert.Empty(missing);
    }
}
