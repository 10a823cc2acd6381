/*
 * Watches the views of one layer and shows or hides that layer's effects on command. Initialize
 * has to be called first: it finds the views by the object's GuiLayerId, prepares the effects and
 * follows each view, present or added later. A change raises OnViewStateChanged, whereupon
 * LayerEffectsManager asks HasVisibleOrShowingView and NeedsBackdrop and calls ShowEffects or
 * HideEffects.
 */
using Engine.Reactive;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>The backdrop of one layer. When it is seen is up to the <see cref="LayerEffectsManager"/>.</summary>
public sealed class LayerEffectsController : FrameworkBehaviour<GuiModule>
{
    /// <summary>
    /// Holds one subscription per view, so that it can be ended when the view leaves the layer.
    /// </summary>
    private readonly Dictionary<AbstractView, IDisposable> _viewDisposables = [];

    [Inject] private GuiModule _guiModule = null!;
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private IInitializableView[] _effectViews = [];

    /// <summary>
    /// Stays empty if the module returns no such layer; both questions below then answer false.
    /// </summary>
    private IReadOnlyReactiveCollection<AbstractView> _layerViews = new ReactiveCollection<AbstractView>();
    private DisposableBag _disposables;

    /// <summary>Raised when a view of the layer begins to come or go, or is gone for good.</summary>
    public event Action? OnViewStateChanged;

    public void Initialize()
    {
        if (_guiModule.GetLayer(SceneObject.RequireComponent<GuiLayerId>().Id.CurrentValue) is { } views)
            _layerViews = views;
        foreach (var effect in _effectViews)
            effect.Init(ViewState.Invisible);
        // Takes in the views already there; the subscriptions below see to later ones. A view met
        // twice would make the dictionary's Add throw.
        foreach (var view in _layerViews)
            OnAddView(view);
        _layerViews.Added.Subscribe(item => OnAddView(item.Value)).AddTo(ref _disposables);
        _layerViews.Removed.Subscribe(item => OnRemoveView(item.Value)).AddTo(ref _disposables);
    }

    /// <summary>
    /// While view A is Hiding and view B is still Invisible but next on the stack, B alone makes
    /// this true.
    /// </summary>
    public bool HasVisibleOrShowingView()
    {
        foreach (var view in _layerViews)
            if (IsHereOrNext(view))
                return true;
        return false;
    }

    /// <summary>Whether one of those views wants to be alone with the player.</summary>
    public bool NeedsBackdrop()
    {
        // A ClearView exempts only its own view; another view of the layer can still call for the
        // backdrop.
        foreach (var view in _layerViews)
            if (IsHereOrNext(view) && view.Template.GetComponent<ClearView>() is null)
                return true;
        return false;
    }

    public void ShowEffects()
    {
        // The manager calls this at every change. LayerEffect ignores it while Showing or Visible,
        // so a movement under way isn't restarted.
        foreach (var effect in _effectViews)
            effect.Show();
    }

    public void HideEffects()
    {
        foreach (var effect in _effectViews)
            effect.Hide();
    }

    protected override void OnDestroy()
    {
        _disposables.Dispose();
        foreach (var subscription in _viewDisposables.Values)
            subscription.Dispose();
    }

    /// <summary>While one window makes way for another, the backdrop stays.</summary>
    private bool IsHereOrNext(AbstractView view) =>
        view.State.CurrentValue is ViewState.Visible or ViewState.Showing || (view.State.CurrentValue == ViewState.Invisible && _viewStack.IsNext(view));

    private void OnAddView(AbstractView view)
    {
        // Visible and Invisible are left out: the choice is made as a movement begins, and Showing
        // already counts as here while Hiding doesn't.
        var subscription = view.State.Where(state => state is ViewState.Showing or ViewState.Hiding)
            .Subscribe(_ => OnViewStateChanged?.Invoke());
        _viewDisposables.Add(view, subscription);
    }

    private void OnRemoveView(AbstractView view)
    {
        if (_viewDisposables.Remove(view, out var subscription))
            subscription.Dispose();
        // A view removed while still Visible sends no Hiding, so the removal itself has to be
        // reported.
        OnViewStateChanged?.Invoke();
    }
}
