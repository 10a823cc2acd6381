using Engine.Animation;
using Orvat.DeveVudodad.Match3.Impl.Core;

namespace Game.Tests.Match3;

public sealed class GoalHintTests : LevelTest
{
    /// <summary>A moment after a quiet start, the counters of what is asked for move.</summary>
    [Fact]
    public void CountersRemindThePlayerOfTheirGoal()
    {
        Start("meadow_1_1");
        var icon = Session.GetGoals[0].GetCurrentCounters().OfType<ColorTargetCounter>().First().nodeTarget!;
        Host.StepUntil(() => icon.LocalRotation != Vector3.Zero, atMostSeconds: 5);
    }

    [Theory]
    [InlineData("rockets_2_1")]
    [InlineData("acorns_7_1")]
    public void SoDoFigures(string level)
    {
        Start(level);
        var counter = Session.GetGoals.SelectMany(goal => goal.GetCurrentCounters()).OfType<SkeletalTargetCounter>().First();
        var figure = counter.SceneObject.GetComponentInChildren<SkeletonGraphic>(includeInactive: true)!.Skeleton;
        Host.StepUntil(() => figure.Current()?.Animation.Name == "hop", atMostSeconds: 8);
    }
}
