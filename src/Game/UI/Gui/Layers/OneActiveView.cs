using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets only one view of the layer be seen: a new one sends the former away.</summary>
public sealed class OneActiveView : FrameworkBehaviour<GuiModule>
{
    private readonly Dictionary<AbstractView, IDisposable> _viewSubscribers = [];

    [Inject] private GuiModule _module = null!;

    private AbstractView? _currentView;
    private IDisposable? _idBinding;
    private DisposableBag _disposables;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null)
            _idBinding = SceneObject.RequireComponent<IGuiLayerId>().Id.Subscribe(FollowLayer);
    }

    protected override void OnDestroy()
    {
        _idBinding?.Dispose();
        Clear();
    }

    private void FollowLayer(int id)
    {
        Clear();
        if (id < 0 || _module.GetLayer(id) is not { } views)
            return;
        foreach (var view in views)
        {
            if (_currentView is not null && IsShown(view.State.CurrentValue))
                Log.Error("Can not be determined curent view.");
            Add(view);
        }
        _disposables = new DisposableBag();
        views.Added.Subscribe(item => Add(item.Value)).AddTo(ref _disposables);
        views.Removed.Subscribe(item => Remove(item.Value)).AddTo(ref _disposables);
    }

    private void Add(AbstractView view) => _viewSubscribers[view] = view.State.Subscribe(state => Follow(view, state));

    private void Remove(AbstractView view)
    {
        if (_viewSubscribers.Remove(view, out var subscriber))
            subscriber.Dispose();
        if (_currentView == view)
            _currentView = null;
    }

    private void Follow(AbstractView view, ViewState state)
    {
        if (IsShown(state))
        {
            var former = _currentView;
            _currentView = view;
            if (former != view)
                former?.Hide();
        }
        else if (_currentView == view)
        {
            _currentView = null;
        }
    }

    private void Clear()
    {
        _currentView = null;
        _disposables.Dispose();
        foreach (var subscriber in _viewSubscribers.Values)
            subscriber.Dispose();
        _viewSubscribers.Clear();
    }

    private static bool IsShown(ViewState state) => state is ViewState.Visible or ViewState.Showing;
}
