namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>The icon of a goal with some parameters.</summary>
public struct TargetSpriteData()
{
    [Authored] public Sprite? Sprite = null;
    [Authored] public string GoalName = "";
    [Authored] public LevelParameter[] Parameters = [];

    public readonly bool IsContainParameter(string goalName, LevelParameter parameter, PresetColorChipData preset) =>
        throw new NotImplementedException();
}
