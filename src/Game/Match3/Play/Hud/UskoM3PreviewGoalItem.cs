using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Match3.Impl;

/// <summary>A goal of the running level as its icon alone.</summary>
public sealed class UskoM3PreviewGoalItem : Component, IDataConsumer<ISessionLevelGoal>
{
    [Authored] private Image _icon = null!;

    public Image Image => _icon;

    public void SetData(ISessionLevelGoal data) => _icon.Sprite = data.LevelGoal.Icon;
}
