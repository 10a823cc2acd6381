using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Lets the icons show, one after the other, what the last level has brought them.</summary>
public sealed class HudReplenisher : BaseLiveOpsEventExecutor
{
    private const float LongestWaitSeconds = 3;

    /// <summary>The first one first.</summary>
    [Authored] private List<IHudElementsWithReplenishAnimationProvider> _iconsPanelsByPriority = [];
    [Authored] private float _delayBeforeFirstProgressBarAnimation = 0;
    [Authored] private float _intervalBetweenProgressBarsAnimations = 0.2f;

    /// <summary>So that a lesson doesn't begin over them.</summary>
    [Authored] private float _intervalBeforeNextLevelStartEvents = 0;

    private IEnumerable<IHudElementsWithReplenishAnimationProvider> DuePanels =>
        _iconsPanelsByPriority.Where(panel => panel.NeedShowAnyReplenishAnimation());

    public override bool NeedExecute() => DuePanels.Any();

    public override async ValueTask ExecuteAsync(LiveOpsEventExecutionData executionData, CancellationToken cancellation)
    {
        // A panel that stays hidden keeps its news for another time.
        var patience = GameTime.Scaled.Now + LongestWaitSeconds;
        await Wait.Until(() => DuePanels.All(panel => panel.IsVisible) || GameTime.Scaled.Now > patience, cancellation);
        await Wait.Seconds(_delayBeforeFirstProgressBarAnimation, cancellation: cancellation);
        var elements = DuePanels.Where(panel => panel.IsVisible).SelectMany(panel => panel.HudElementsWithReplenishAnimation)
            .Where(element => element.NeedShowReplenishAnimation()).ToList();
        foreach (var element in elements)
        {
            // Its event may have ended while others had their turn.
            if (element is Component { IsDestroyed: true })
                continue;
            element.PlayReplenishAnimation();
            await Wait.Seconds(_intervalBetweenProgressBarsAnimations, cancellation: cancellation);
        }
        if (executionData.HasAnyEventAfterThis && elements.Count > 0)
            await Wait.Seconds(_intervalBeforeNextLevelStartEvents, cancellation: cancellation);
    }
}
