using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui.Impl;
using Orvat.HollinOfUsko.Match3.Impl;

namespace Orvat.HollinOfUsko.LevelWindows.Impl;

/// <summary>Tells at home, once, what became of the level in which the last game ended.</summary>
public sealed class LeftLevelHint : FrameworkBehaviour<M3LifeBurnerWhileApplicationUnfocused>
{
    [Inject] private M3LifeBurnerWhileApplicationUnfocused _lifeBurner = null!;
    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private ILiveOpsEventsActivator _liveOpsEvents = null!;
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private BubbleHint _hint = null!;

    /// <summary>Where the bubble stands. It is in reach when nothing else is shown.</summary>
    [Authored] private Button _play = null!;

    private bool IsPlayerFree =>
        !_storyPointEvents.IsStoryPointEventsRunning && !_liveOpsEvents.IsLiveOpsEventsRunning && _viewStack.CurrentGuiItem.CurrentValue is null && _play.IsInReach;

    protected override void OnStart()
    {
        if (_lifeBurner.IsLossUntold)
            Tell().Forget();
    }

    private async ValueTask Tell()
    {
        await Wait.Until(() => IsPlayerFree, DestroyToken);
        _lifeBurner.IsLossUntold = false;
        _hint.ShowBubbleHintManually();
    }
}
