using Orvat.DeveVudodad.LevelsChart;
using Orvat.DeveVudodad.LevelsChart.Impl;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;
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

    [Fact]
    public void TheFirstBonusOfItsKindIsPointedAtOnceAndHoldsUpNobody()
    {
        WaitForHome();
        StartAfterLevels(1);
        PlayLevel();
        // The lesson makes a rocket.
        WaitForLevel();
        Host.StepUntil(() => PointedSlot is not null, 10);
        Assert.IsAssignableFrom<IBomb>(PointedSlot!.Chip);
        Host.Step(90);

        var other = RandomPlayer.FindMoves().Find(move => move.Solution.Contents.All(content => content is not IBomb));
        RandomPlayer.Move(other.From, other.To);
        Host.StepUntil(() => Pointer is null, 2);
        for (var turn = 0; turn < 3; turn++)
        {
            Host.StepUntil(() => RandomPlayer.HasTurn, 30);
            Host.Step(60);
            Assert.Null(Pointer);
            RandomPlayer.TryMove();
        }
    }

    [Theory]
    [InlineData(3)]
    [InlineData(5)]
    [InlineData(8)]
    public void WhoeverIsStuckIsShownAPlaceForABoosterAndMayTakeAnother(int level)
    {
        WaitForHome();
        StartAfterLevels(level - 1);
        PlayLevel();
        WaitForLevel();
        Host.StepUntil(
            () =>
            {
                if (PointedSlot is not null && GameTime.Frame % 30 == 0)
                    FollowPointer(Pointer!);
                return Pointer is RectTransform;
            },
            30);
        var match3 = Services.Resolve<BaseMatch3SceneSubmodule>();
        Host.Step(30);
        FollowPointer(Pointer!);
        Host.StepUntil(() => PointedSlot is not null, 5);

        // Only once is the wish for another chip taken for a slip.
        var other = Services.Resolve<Slots>().All.OrderBy(slot => slot.Y).Last(slot => slot is { Chip: not null, IsBlockedForUseBooster: true });
        var otherChip = other.Chip;
        Tap(other);
        Host.Step(30);
        Assert.True(match3.IsBoosterSelected);
        Assert.Same(otherChip, other.Chip);
        Tap(other);
        Host.StepUntil(() => other.Chip != otherChip, 5);
        Host.StepUntil(() => RandomPlayer.HasTurn, 30);
        Assert.DoesNotContain(Services.Resolve<Slots>().All, any => any.IsBlockedForUseBooster);
    }

    [Fact]
    public void TheMovesThatAreLeftWaitUntilTheirUseHasBeenTold()
    {
        WaitForHome();
        PlayLevel();
        WaitForLevel();
        Session.AddMoves(50);
        Host.StepUntil(
            () =>
            {
                if (GameTime.Frame % 30 == 0 && Pointer is { } target)
                    FollowPointer(target);
                else if (RandomPlayer.HasTurn && Pointer is null)
                    RandomPlayer.Move(ThoughtfulPlayer.ChooseMove().From, ThoughtfulPlayer.ChooseMove().To);
                return Services.Resolve<IMatch3Module>().IsAllTargetsReached;
            },
            600);
        Host.StepUntil(() => Pointer is not null, 30);
        var moves = Session.CurrentMoves.CurrentValue;
        Host.Step(120);
        Assert.Equal(moves, Session.CurrentMoves.CurrentValue);

        FollowPointer(Pointer!);
        Host.StepUntil(() => Session.CurrentMoves.CurrentValue < moves, 5);
    }

    [Fact]
    public void WhoeverComesBackToALevelSeesWhatIsNewThereUntilTheyBegin()
    {
        WaitForHome();
        StartAfterLevels(6);
        PlayLevel();
        WaitForLevel();
        CloseAndStartGame();
        PlayLevel();
        Host.StepUntil(() => ILiveContent.Contains<TutorialTilemapMaskRenderer>(), 30);
        Assert.Null(Pointer);

        Assert.True(RandomPlayer.TryMove());
        Host.StepUntil(() => !ILiveContent.Contains<TutorialTilemapMaskRenderer>(), 2);
    }

    private static Transform? Pointer => Scenes.Active.Find<ObjectHint>()?.Target;

    private static Slot? PointedSlot => Pointer is { } target ? Services.Resolve<Slots>().All.Find(slot => slot.Chip?.Transform == target) : null;

    private void Tap(Slot slot) => Host.Input.Tap(Camera.Main!.WorldToScreen(slot.Transform.Position));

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
