using Orvat.DeveVudodad.LevelSelectors;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Makes an object or a person the giver of a goal, and opens its next level.</summary>
public sealed class QuestGiver : GoalQuestGiver
{
    [Inject] private ILevelSelectors _levelSelectors = null!;

    public override void ShowGoalStartPoint(string? from, Action? onComplete)
    {
        if (Goal is null)
            return;
        _levelSelectors.CurrentSelectedLevelGoal.Value = Goal;
        _levelSelectors.ShowGoalLevelStartView(Goal, from ?? From);
    }
}
