using Orvat.Framework.Core;
using R3;

namespace Orvat.Framework.Gui;

/// <summary>Something that can be shown and hidden. Both calls only begin it.</summary>
public interface IView
{
    void Show();

    void Hide();
}

public interface IViewStateHolder
{
    ReadOnlyReactiveProperty<ViewState> State { get; }
}

/// <summary>The component that shows and hides a view's object.</summary>
public interface IInitializableView : IView, IViewStateHolder
{
    /// <summary>Brings the object, fresh from its template, into a state. Before that the view has none.</summary>
    void Init(ViewState state);
}

/// <summary>A view that tells when its opening begins and when it is over.</summary>
public interface ITrackingOpenProcessView : IInitializableView
{
    event Action? OnOpenProcessStarted;

    event Action? OnOpenProcessFinished;
}

/// <summary>A view on a layer. Its object may come later and go earlier.</summary>
public interface IGuiItem : IView, IViewStateHolder
{
    SceneObject? Instance { get; }

    void SetDataProvider(IDataProvider? dataProvider);
}

/// <summary>A part of a window that comes and goes in its own way.</summary>
public interface IAnimatedView
{
    ValueTask Show();

    ValueTask Hide();

    void InstantShow();

    void InstantHide();

    /// <summary>Ends the wait for a running animation.</summary>
    void DisableView();
}

/// <summary>Shows and hides views one after the other.</summary>
public interface IViewSequence
{
    /// <summary>Raised once, when all is done.</summary>
    event Action<ActionTask>? OnElementComplete;

    void Add(IView view, ViewState finalState, Action? onStart = null, Action? onComplete = null);

    void Execute();
}

public enum ViewState
{
    Invisible = 0,
    Visible = 1,
    Showing = 2,
    Hiding = 3,
}

[Flags]
public enum ViewOptions
{
    None = 0,

    /// <summary>The view takes the input focus while it is shown.</summary>
    Focused = 1,

    /// <summary>The view's object is made when it is first shown, not at once.</summary>
    CreateOnShow = 2,

    /// <summary>The object goes each time the view is hidden, and the next showing makes a new one.</summary>
    RemoveOnHide = 4,
}

/// <summary>A view that was asked to show or hide ended up otherwise.</summary>
public sealed class ViewDisplayingException() : Exception("View displaying process interrupted!");
