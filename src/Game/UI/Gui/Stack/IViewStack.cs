using R3;

namespace Orvat.Framework.Gui;

/// <summary>
/// Opens windows over one another. Each call ends when its window is closed; a window answers through the
/// <see cref="IViewResolvePromise"/> in its data.
/// </summary>
public interface IViewStack : IModule
{
    /// <summary>The window on top, if any is open.</summary>
    ReadOnlyReactiveProperty<IGuiItem?> CurrentGuiItem { get; }

    IStackedViewWrapper? CurrentViewWrapper { get; }

    /// <summary>Opens a window on top of all others and gives its answer, or the type's default if it closed without one.</summary>
    Task<T?> ShowModalView<T>(ViewData viewData, bool hidePreviousView = true);

    Task ShowModalView(ViewData viewData, bool hidePreviousView = true);

    /// <summary>Opens a view that belongs to the window on top, and closes with it.</summary>
    Task<T?> ShowView<T>(ViewData viewData);

    Task ShowView(ViewData viewData);

    /// <summary>Until no window is open; the last one may still be on its way out.</summary>
    Task WaitForStackRelease();

    /// <summary>Closes every window, and cancels those that are still being loaded.</summary>
    void Clear();

    /// <summary>Closes every window; false when there was none.</summary>
    bool TryCloseCurrentView();
}
