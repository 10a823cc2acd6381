using Orvat.Framework;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Lets those elements of the HUD move that asked for it, one after the other.</summary>
public sealed class HudAnimationsExecutor : BaseLiveOpsEventExecutor
{
    [Inject] private HudAnimationEventsProvider _hudAnimationEventsProvider = null!;

    [Authored] private Transform _mainViewTransform = null!;

    public override bool NeedExecute() => _hudAnimationEventsProvider.NeedExecuteAnyEvent();

    public override async ValueTask ExecuteAsync(LiveOpsEventExecutionData executionData, CancellationToken cancellation)
    {
        while (_hudAnimationEventsProvider.NeedExecuteAnyEvent())
            await _hudAnimationEventsProvider.GetNextAnimationEvent().PlayAnimationAsync(new DataProvider(_mainViewTransform), cancellation);
    }
}

/// <summary>Elements of the HUD that wait for their moment. Those that went meanwhile have nothing to show.</summary>
public sealed class HudAnimationEventsProvider
{
    private readonly Queue<IHudElementWithAnimation> _animationEventsQueue = new();

    public void AddAnimationEvent(IHudElementWithAnimation element) => _animationEventsQueue.Enqueue(element);

    public IHudElementWithAnimation GetNextAnimationEvent() => _animationEventsQueue.Dequeue();

    public bool NeedExecuteAnyEvent() => _animationEventsQueue.Count > 0;
}
