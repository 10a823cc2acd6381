using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>
/// One thing that events have to show where the player has just arrived: at home, when no window is open, or in a window. It asks the present
/// state each time whether it has anything to do.
/// </summary>
public abstract class BaseLiveOpsEventExecutor : FrameworkBehaviour<LiveOpsActionsLauncher>
{
    [Inject] private IViewStack _viewStack = null!;

    private IViewStateHolder? _mainView;

    /// <summary>Whether touches wait meanwhile.</summary>
    public virtual bool IsInputController => false;

    protected bool IsLevelStart => _mainView is not null;

    public void Initialize(IViewStateHolder? mainView) => _mainView = mainView;

    public abstract bool NeedExecute();

    public abstract ValueTask ExecuteAsync(LiveOpsEventExecutionData executionData, CancellationToken cancellation);

    /// <summary>Until the player is free where they are.</summary>
    public async ValueTask WaitMainWindowVisibleAsync(CancellationToken cancellation)
    {
        if (_mainView is { } view)
            await Wait.Until(() => view.State.CurrentValue == ViewState.Visible, cancellation);
        else
            await _viewStack.WaitForStackRelease();
        cancellation.ThrowIfCancellationRequested();
    }
}

/// <param name="HasAnyEventAfterThis">Whether another one follows at once.</param>
public sealed record LiveOpsEventExecutionData(bool HasAnyEventAfterThis);
