using System.Runtime.ExceptionServices;
using Engine.UI;
using Orvat.Framework.Assets;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <inheritdoc cref="IViewStack"/>
public sealed class ViewStack(IGui gui, IAssets assets) : IViewStack
{
    private readonly Dictionary<ViewWrapper, StackedViewWrapper> _parents = [];
    private readonly ReactiveProperty<IGuiItem?> _currentGuiItem = new();
    private readonly Queue<string> _assetsQueue = [];
    private int _clearings;
    private StackedViewWrapper? _currentView;

    public ReadOnlyReactiveProperty<IGuiItem?> CurrentGuiItem => _currentGuiItem;

    public IStackedViewWrapper? CurrentViewWrapper => _currentView;

    public async Task<T?> ShowModalView<T>(ViewData viewData, bool hidePreviousView = true)
    {
        var promise = new ViewResolvePromise<T>();
        await OpenLevel(viewData, hidePreviousView, promise);
        return promise.Result;
    }

    public Task ShowModalView(ViewData viewData, bool hidePreviousView = true) =>
        OpenLevel(viewData, hidePreviousView, new ViewResolvePromise());

    public async Task<T?> ShowView<T>(ViewData viewData)
    {
        var promise = new ViewResolvePromise<T>();
        await OpenChild(viewData, promise);
        return promise.Result;
    }

    public Task ShowView(ViewData viewData) => OpenChild(viewData, new ViewResolvePromise());

    public Task WaitForStackRelease() => Wait.Until(() => _currentView is null && _assetsQueue.Count == 0).AsTask();

    public void Clear()
    {
        _clearings++;
        _assetsQueue.Clear();
        TryCloseCurrentView();
    }

    public bool TryCloseCurrentView()
    {
        if (_currentView is null)
            return false;
        // From the bottom up: only marking the top one starts the closing, which then finds the others marked.
        var levels = new Stack<StackedViewWrapper>();
        for (var level = _currentView; level is not null; level = level.PreviousView)
            levels.Push(level);
        foreach (var level in levels)
            level.TrySetResult();
        return true;
    }

    private async Task OpenLevel(ViewData viewData, bool hidePreviousView, ViewResolvePromise promise) =>
        await PutOnTop(await CreateView(viewData, promise), hidePreviousView, promise);

    private async Task PutOnTop(IGuiItem view, bool hidePreviousView, ViewResolvePromise promise)
    {
        // While the last window is on its way out, it is no longer a level but still the current item.
        var previousHashCode = _currentView?.TemplateHashCode ?? HashCodeOf(_currentGuiItem.Value);
        // On a deeper layer nobody would see the new window.
        hidePreviousView |= _currentView is { } former && OrderOf(view) < OrderOf(former.View);
        var level = new StackedViewWrapper(view, _currentView, hidePreviousView, HashCodeOf(view), previousHashCode);
        promise.ViewWrapper = level;
        _currentView = level;
        level.OnMarkForDestruction = OnDisposeMainView;
        _currentGuiItem.Value = view;
        await level.Show();
        await level.Completion;
    }

    private async Task OpenChild(ViewData viewData, ViewResolvePromise promise)
    {
        if (_currentView is null)
        {
            await OpenLevel(viewData, hidePreviousView: false, promise);
            return;
        }
        var view = await CreateView(viewData, promise);
        if (_currentView is not { } parent)
        {
            // Everything was closed in the meantime.
            await PutOnTop(view, hidePreviousView: false, promise);
            return;
        }
        var child = new ViewWrapper(view, HashCodeOf(view));
        promise.ViewWrapper = child;
        parent.AddChild(child);
        _parents[child] = parent;
        child.OnMarkForDestruction = OnDisposeView;
        await child.Show();
        await child.Completion;
    }

    private async ValueTask<IGuiItem> CreateView(ViewData viewData, ViewResolvePromise promise)
    {
        var template = viewData.Template;
        if (template is null)
            template = await LoadTemplate(viewData.AssetReference);
        else if (_assetsQueue.Count > 0)
            await Wait.Until(() => _assetsQueue.Count == 0);
        try
        {
            return gui.CreateView(
                template, viewData.LayerId, ViewOptions.None, new DataProvider(viewData.DataProvider, promise, viewData.Template));
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            throw;
        }
    }

    /// <summary>Ends when it is the request's turn: windows appear in the order in which they were asked for, not in that of their loading.</summary>
    private async ValueTask<SceneObject> LoadTemplate(IAssetReference<SceneObject>? reference)
    {
        if (reference is null)
            throw new ArgumentException("The view has neither a template nor an asset");
        var assetId = reference.AssetId;
        var clearings = _clearings;
        _assetsQueue.Enqueue(assetId);
        SceneObject? template = null;
        Exception? failure = null;
        try
        {
            template = await assets.CreateAssetLoadingProcess(reference, null, CancellationToken.None);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            failure = exception;
        }
        await Wait.Until(() => clearings != _clearings || TakesTurn(assetId));
        if (clearings != _clearings)
            throw new OperationCanceledException($"Opening view {assetId} is canceled!");
        if (failure is not null)
            ExceptionDispatchInfo.Throw(failure);
        return template ?? throw new InvalidOperationException($"There is no view '{assetId}'");
    }

    private bool TakesTurn(string assetId)
    {
        if (_assetsQueue.Peek() != assetId)
            return false;
        _assetsQueue.Dequeue();
        return true;
    }

    private void OnDisposeMainView(ViewWrapper level)
    {
        // One that lies below waits until those above it are gone.
        if (level == _currentView)
            DisposeCurrentView().Forget();
    }

    private void OnDisposeView(ViewWrapper child) => RemoveChild(child).Forget();

    private async ValueTask DisposeCurrentView()
    {
        while (_currentView is { } closing)
        {
            _currentView = closing.PreviousView;
            await closing.Dispose();
            gui.RemoveView(closing.View);
            if (_currentView is not { IsForDestruction: false } uncovered)
                continue;
            _currentGuiItem.Value = uncovered.View;
            await uncovered.Show();
            return;
        }
        _currentGuiItem.Value = null;
    }

    private async ValueTask RemoveChild(ViewWrapper child)
    {
        if (_parents.Remove(child, out var parent))
            parent.RemoveChild(child);
        await child.Dispose();
        gui.RemoveView(child.View);
    }

    private static int OrderOf(IGuiItem item) => item.Instance.OrNone()?.Parent?.GetComponentInParents<Canvas>()?.SortingOrder ?? 0;

    private static int HashCodeOf(IGuiItem? item) => item is AbstractView view ? view.Template.GetHashCode() : -1;
}
