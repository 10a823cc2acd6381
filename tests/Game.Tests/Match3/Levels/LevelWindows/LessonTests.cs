using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.Tokens;
using Orvat.DeveVudodad.Tutorials.Impl;
using Orvat.HollinOfUsko.Match3.Impl;
using Workbench.Levels;

namespace Game.Tests.LevelWindows;

public sealed class LessonTests : GameTest
{
    [Fact]
    public void EachNewPieceIsShownByAMoveThatThePlayerMakes()
    {
        var last = Assets.Load<MechanicUniversalTutorialsConfig>("match3/lessons/pieces")!.MechanicTutorials.Max(tutorial => tutorial.GameStage);
        for (var stage = 1; stage <= last; stage++)
        {
            WaitForLesson(stage);
            var rule = Session.rule!;
            var moves = Session.CurrentMoves.CurrentValue;
            Assert.True(rule.SelectiveFieldBlockers.IsAnySwapBlock);
            FollowLesson();
            Assert.Equal((false, false), (rule.SelectiveFieldBlockers.IsAnySwapBlock, rule.IsInputForceFullyBlocked));
            Assert.True(Session.CurrentMoves.CurrentValue < moves, $"nothing was moved in level {stage}");
            Host.StepUntil(() => RandomPlayer.HasTurn, 30);
            // Whoever closes the game in a level loses a life.
            var tokens = Services.Resolve<ITokens>();
            tokens.CarryOut(tokens.CreateTransaction((int)TokenId.Life, 1, ""));
            StartAfterLevels(1);
        }
    }

    private void WaitForLesson(int stage)
    {
        WaitForHome();
        Assert.Equal(stage, Services.Resolve<ILevelsChart>().MainGameStage.CurrentValue);
        PlayLevel();
        Host.StepUntil(() => Scenes.Active.Find<ObjectHint>() is not null || Scenes.Active.Find<NewBoosterWindow>() is not null, 30);
        if (Scenes.Active.Find<NewBoosterWindow>() is null)
            return;
        // No lesson begins under a window.
        Host.Step(300);
        Assert.Null(Scenes.Active.Find<ObjectHint>());
        AcceptNewBooster();
        Host.StepUntil(() => Scenes.Active.Find<ObjectHint>() is not null, 30);
    }
}
