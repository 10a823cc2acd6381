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

/// <summary>A window in the stack.</summary>
public interface IStackedViewWrapper
{
    /// <summary>The hash code of the window's template, by which others recognise it; -1 when unknown.</summary>
    int TemplateHashCode { get; }

    /// <summary>The same of the window that was on top before.</summary>
    int PreviousTemplateHashCode { get; }

    IStackedViewWrapper? PreviousViewWrapper { get; }

    /// <summary>Whether the window, or a view that belongs to it, has such a component.</summary>
    bool IsContained<T>() where T : class;
}

/// <summary>With this a window ends the call that opened it.</summary>
public interface IViewResolvePromise
{
    /// <summary>Closes the window; false when it is closing already.</summary>
    bool TrySetResult();
}

/// <inheritdoc/>
public interface IViewResolvePromise<in T> : IViewResolvePromise
{
    /// <summary>Closes the window with an answer; false, and no answer, when it is closing already.</summary>
    bool TrySetResult(T value);
}
