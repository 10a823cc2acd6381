using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.HollinOfUsko.LevelsChart.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Workbench.Levels;

namespace Game.Tests.Levels;

public sealed class LessonMoveTests : HostTest
{
    private const int Games = 4;

    /// <summary>Whatever chance puts on the board. A level without one needs some more chips in its file.</summary>
    [Fact]
    public void EachLevelBeginsWithAMoveForItsLesson()
    {
        var pieces = Assets.Load<MechanicUniversalTutorialsConfig>("match3/lessons/pieces")!.MechanicTutorials.ToDictionary(piece => piece.GameStage);
        Assert.All(Assets.Load<LevelPools>("match3/level-pools")!.GetDefaultPool()!.Levels, level =>
        {
            if (!pieces.TryGetValue(LevelDataFromNameProvider.GetLevelNumber(level.Name, 0), out var lesson))
                return;
            List<SceneObject> taught = [.. lesson.HighlightedMechanicsReferences.Select(piece => Assets.Load<SceneObject>(piece.AssetId)!)];
            for (var seed = 1ul; seed <= Games; seed++)
            {
                new LevelGame(Host).Start(level.Name, seed);
                var reach = new PieceReach(LevelGame.Services.Resolve<Slots>(), taught);
                Assert.Contains(RandomPlayer.FindMoves(), move => move.From != move.To && reach.Find(move) is not null);
            }
        });
    }
}
