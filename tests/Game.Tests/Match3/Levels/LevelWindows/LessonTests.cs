using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Workbench.Levels;

namespace Game.Tests.LevelWindows;

public sealed class LessonTests : GameTest
{
    /// <summary>Level by level, as far as the story leads.</summary>
    [Fact]
    public void EachNewPieceIsShownByAMoveThatThePlayerMakes()
    {
        var pieces = Assets.Load<MechanicUniversalTutorialsConfig>("match3/lessons/pieces")!;
        WaitForHome();
        while (Services.Resolve<IQuests>().AvailableQuests.Count > 0)
        {
            if (pieces.GetMechanicTutorialData(FindLevel()) is { GameStage: var level })
                TakeLesson(level);
            StartAfterLevels(1);
            WaitForHome();
        }
    }

    private static int FindLevel() =>
        LevelDataFromNameProvider.GetLevelNumber(Services.Resolve<ILevelsChart>().GetCurrentLevelAssetFromMain()!.Name, 0);

    private void TakeLesson(int level)
    {
        PlayLevel();
        Host.StepUntil(() => Scenes.Active.Find<ObjectHint>() is not null || FindNewBooster() is not null, 30);
        if (FindNewBooster() is not null)
        {
            // No lesson begins under a window.
            Host.Step(300);
            Assert.Null(Scenes.Active.Find<ObjectHint>());
            AcceptNewBooster();
            Host.StepUntil(() => Scenes.Active.Find<ObjectHint>() is not null, 30);
        }
        var moves = Session.CurrentMoves.CurrentValue;
        FollowLesson();
        Assert.True(Session.CurrentMoves.CurrentValue < moves, $"nothing was moved in level {level}");
        Assert.False(Session.rule!.SelectiveFieldBlockers.IsAnySwapBlock);
        // With luck, what falls after the move wins the level.
        Host.StepUntil(() => RandomPlayer.HasTurn || Session is null, 30);
        // Whoever closes the game in a level loses a life.
        var tokens = Services.Resolve<ITokens>();
        tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Life, 1, "test"));
    }
}
