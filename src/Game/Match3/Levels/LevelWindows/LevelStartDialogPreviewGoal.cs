using Engine.UI;
using Orvat.DeveVudodad.Match3;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>One goal of a level that is about to start.</summary>
public sealed class LevelStartDialogPreviewGoal : Component, IDataConsumer<ILevelGoal>
{
    [Authored] private Image _icon = null!;
    [Authored] private Text _counter = null!;

    public void SetData(ILevelGoal data)
    {
        _counter.Value = data.Total == 0 ? "" : $"{data.Total}";
        _icon.Sprite = data.Icon;
        // In the level it is larger, and comes in just as the player may move.
        data.Icon?.ExpectEnlarged();
    }
}
