/*
 * Checks when session goals count as complete: an ordinary goal once nothing remains, a spreading
 * one only on a later signal.
 */
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Game.Tests.Match3Engine;

public class SessionLevelGoalTests
{
    [Fact]
    public void AGoalIsCompleteOnceNothingIsLeftAndStaysSo()
    {
        var goal = new SessionLevelGoal(new LevelGoal { Total = 12 });
        goal.UpdateRemainder(7);
        // Shows what is done, 12 - 7 = 5, out of the total.
        Assert.Equal("5/12", goal.StringValue);
        Assert.False(goal.IsComplete.CurrentValue);
        goal.UpdateRemainder(0);
        // A remainder that rises again must not reopen the goal.
        goal.UpdateRemainder(1);
        Assert.True(goal.IsComplete.CurrentValue);
    }

    [Fact]
    public void ASpreadingGoalWaitsForExplosionsToCome()
    {
        var goal = (SpreadSessionLevelGoal)new SpawnedLevelGoal(new LevelGoal { Total = 0 }).GetSessionLevelGoal();
        // A total of 0 does not complete this kind of goal.
        Assert.False(goal.IsComplete.CurrentValue);
        goal.UpdateSpawnedRemainder(3, 2);
        goal.UpdateSpawnedRemainder(0, 0);
        Assert.False(goal.IsComplete.CurrentValue);
        // Zeros left it open; only this negative value completes it.
        goal.UpdateSpawnedRemainder(-1, 0);
        Assert.True(goal.IsComplete.CurrentValue);
    }
}
