using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A row of a list of goals: how far it is, or that it is reached.</summary>
public sealed class UskoM3GoalViewItem : Component, IDataConsumer<ISessionLevelGoal>
{
    [Authored] private Image? _icon = null;
    [Authored] private SceneObject? _captionContainer = null;
    [Authored] private Text? _actualCount = null;
    [Authored] private Text? _maxCount = null;
    [Authored] private SceneObject? _checkMark = null;
    [Authored] private SceneObject? _failMark = null;

    public void SetData(ISessionLevelGoal data)
    {
        if (_icon is not null)
            _icon.Sprite = data.LevelGoal.Icon;
        if (data.IsComplete.CurrentValue)
        {
            _checkMark?.SetActive(true);
            _failMark?.SetActive(false, "the goal is reached");
            _captionContainer?.SetActive(false, "the goal is reached");
            return;
        }
        if (_actualCount is not null)
            // Some things grow back, and there may be more of them than at first.
            _actualCount.Value = $"{Math.Max(0, data.Counter.CurrentValue)}";
        if (_maxCount is not null)
            _maxCount.Value = $"{data.LevelGoal.Total}";
    }
}
