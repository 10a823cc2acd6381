namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The icons of goals outside a level.</summary>
public sealed class TargetSpritesConfig : DataAsset
{
    public TargetSpriteData[] Items { get; set; } = [];

    public Sprite? GetSpriteByLevelParameter(string goalName, List<LevelParameter> parameters, PresetColorChipData preset)
    {
        if (parameters.Count > 0)
            foreach (var item in Items)
                if (parameters.TrueForAll(parameter => item.IsContainParameter(goalName, parameter, preset)))
                    return item.Sprite;
        Log.Info($"#TargetIcons#not found content for parameters {string.Concat(parameters.Select(parameter => $"\n{parameter}"))}");
        return null;
    }
}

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
