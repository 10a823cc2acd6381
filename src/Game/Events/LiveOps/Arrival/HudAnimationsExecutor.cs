using Orvat.Framework;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>Lets those elements move that asked for it and are here, one after the other.</summary>
public sealed class HudAnimationsExecutor : BaseLiveOpsEventExecutor
{
    private const float LongestWaitSeconds = 3;

    [Inject] private HudAnimationEventsProvider _hudAnimationEventsProvider = null!;
    [Inject] private ActionsPanels _actionsPanels = null!;

    [Authored] private Transform _mainViewTransform = null!;

    public override bool NeedExecute() => _hudAnimationEventsProvider.NeedExecuteAnyEvent(_mainViewTransform);

    public override async ValueTask ExecuteAsync(LiveOpsEventExecutionData executionData, CancellationToken cancellation)
    {
        // Whoever shows themselves in the middle of the screen would drift along with a column that still comes.
        var patience = GameTime.Scaled.Now + LongestWaitSeconds;
        await Wait.Until(() => !_actionsPanels.IsAnyAwaitedAt(_mainViewTransform) || GameTime.Scaled.Now > patience, cancellation);
        while (_hudAnimationEventsProvider.NeedExecuteAnyEvent(_mainViewTransform))
        {
            await _hudAnimationEventsProvider.GetNextAnimationEvent(_mainViewTransform).PlayAnimationAsync(new DataProvider(_mainViewTransform), cancellation);
            // The window may have gone meanwhile.
            cancellation.ThrowIfCancellationRequested();
        }
    }
}

/// <summary>Elements that wait for their moment, each where it is. Those that went meanwhile have nothing to show.</summary>
public sealed class HudAnimationEventsProvider
{
    private readonly List<IHudElementWithAnimation> _waiting = [];

    public void AddAnimationEvent(IHudElementWithAnimation element) => _waiting.Add(element);

    public bool NeedExecuteAnyEvent(Transform place)
    {
        _waiting.RemoveAll(element => element is Component { IsDestroyed: true });
        return _waiting.Exists(element => IsAt(element, place));
    }

    public IHudElementWithAnimation GetNextAnimationEvent(Transform place)
    {
        var next = _waiting.First(element => IsAt(element, place));
        _waiting.Remove(next);
        return next;
    }

    private static bool IsAt(IHudElementWithAnimation element, Transform place) =>
        element is Component component && component.SceneObject.Root == place.SceneObject.Root;
}
