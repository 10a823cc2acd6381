namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The icon of a goal with some parameters.</summary>
public struct TargetSpriteData()
{
    private const string ColorGoalName = "Usko_CollectColorGoal";

    [Authored] public Sprite? Sprite = null;
    [Authored] public string GoalName = "";
    [Authored] public LevelParameter[] Parameters = [];

    /// <summary>Only the goal for colours has an icon for each parameter.</summary>
    public readonly bool IsContainParameter(string goalName, LevelParameter parameter, PresetColorChipData preset) =>
        goalName == GoalName
        && (goalName != ColorGoalName
            || (preset.Preset.Contains(parameter.ItemColor) && Array.Exists(Parameters, own => own.ItemColor == parameter.ItemColor)));
}
