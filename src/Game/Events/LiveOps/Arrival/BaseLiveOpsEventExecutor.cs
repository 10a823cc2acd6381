using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.InputModule;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>
/// One thing that events have to show where the player has just arrived: at home, when no window is open, or in a window. It asks the present
/// state each time whether it has anything to do.
/// </summary>
public abstract class BaseLiveOpsEventExecutor : FrameworkBehaviour<LiveOpsActionsLauncher>
{
    [Inject] private IViewStack _viewStack = null!;
    [Inject] private IInput _input = null!;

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
            await Wait.Until(() => view.State.CurrentValue == ViewState.Visible && !IsCovered(view), cancellation);
        else
            await _viewStack.WaitForStackRelease();
        cancellation.ThrowIfCancellationRequested();
    }

    /// <summary>Whether nothing is open but the place itself.</summary>
    protected bool IsMainView(IGuiItem? item) => item?.Instance.OrNone()?.GetComponent<IInitializableView>() == _mainView;

    /// <summary>By a window that came by itself, as a new booster does: what opens over it would go with the same press.</summary>
    private bool IsCovered(IViewStateHolder view) =>
        _input.Focused.CurrentValue?.FocusObject.OrNone()?.GetComponent<IInitializableView>() is { } above && above != view;
}

/// <param name="HasAnyEventAfterThis">Whether another one follows at once.</param>
public sealed record LiveOpsEventExecutionData(bool HasAnyEventAfterThis);
