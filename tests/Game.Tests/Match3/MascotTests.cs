using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.HollinOfUsko.Match3.Impl;
using Workbench.Levels;

namespace Game.Tests.Match3;

public sealed class MascotTests : LevelTest
{
    private DizeHudAnimationController _mascot = null!;

    private string Clip => _mascot.SceneObject.RequireComponent<SkeletonGraphic>().Skeleton.Current()!.Animation.Name;

    [Fact]
    public void HollinFeelsWithThePlayer()
    {
        Begin();
        Assert.Equal((DizeHudState.Idle, "breathe"), (_mascot.CurrentState, Clip));
        // Nobody plays: she looks around, and goes on breathing.
        Host.StepUntil(() => Clip == "look-around", 12);
        Host.StepUntil(() => Clip == "breathe", 5);

        _mascot.NotifyMovesLeft(5);
        Assert.Equal((DizeHudState.Worry, "worry"), (_mascot.CurrentState, Clip));
        Host.StepUntil(() => Clip == "tense", 2);
        // Hidden and seen again she goes on worrying, without being startled a second time.
        _mascot.OnHudHidden();
        _mascot.Initialize(3);
        Assert.Equal((DizeHudState.Worry, "tense"), (_mascot.CurrentState, Clip));
        _mascot.NotifyMovesLeft(10);
        Assert.Equal((DizeHudState.Idle, "relief"), (_mascot.CurrentState, Clip));
    }

    [Fact]
    public void SheCheersUntilTheLevelIsOver()
    {
        Begin();
        var goal = Session.GetGoals.OfType<ColorCollectionGoal>().Single();
        var move = FindMoves().First(move => goal.ColorTarget.ContainsKey(move.Solution.Color));
        foreach (var color in goal.ColorTarget.Keys)
            goal.ColorTarget[color] = color == move.Solution.Color ? 3 : 0;
        var isBlastOver = false;
        Services.Resolve<BaseMatch3SceneSubmodule>().OnFinalBlastComplete += _ => isBlastOver = true;
        RandomPlayer.Move(move.From, move.To);
        Host.StepUntil(() => Clip == "cheer", 10);
        Assert.False(isBlastOver);
        // The moves that are left turn into coins now.
        _mascot.NotifyMovesLeft(0);
        Assert.Equal(DizeHudState.Happy, _mascot.CurrentState);
        Host.StepUntil(() => Clip == "content", 60);
        Assert.True(isBlastOver);
    }

    private void Begin()
    {
        Start("lawn");
        _mascot = Scenes.Loaded.Select(scene => scene.Find<DizeHudAnimationController>()).First(found => found is not null)!;
    }
}
