using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;

namespace Orvat.DeveVudodad.Match3.Impl.Core.Items.Bombs;

/// <summary>Contents that a goal wants beside its own targets.</summary>
public sealed class GoalLinkedContentConfig : DataAsset
{
    [Authored] private GoalLinkedContent[] _goalLinkedContent = [];

    public string? GetGoalLinkedContentName(BaseLevelGoal? goal) =>
        goal is null ? null : Array.Find(_goalLinkedContent, link => link.GoalName == goal.SceneObject.Name).ContentName;

    /// <summary>A goal and what it wants as well, by their names.</summary>
    public record struct GoalLinkedContent(string ContentName, string GoalName);
}
