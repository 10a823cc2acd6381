using Engine.Reactive;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui;
using R3;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>The same icons beside the window from which levels start.</summary>
public sealed class LevelStartIconsPanel : FrameworkBehaviour<LiveOpsActionsLauncher>, IHudElementsWithReplenishAnimationProvider
{
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _container = null!;
    [Authored] private List<ActionHudLocation> _actionHudLocations = [];

    private readonly List<LiveOpsActionView> _activeViews = [];
    private IViewStateHolder? _parentView;

    public IReadOnlyList<IHudElementWithReplenishAnimation> HudElementsWithReplenishAnimation =>
        [.. _activeViews.OfType<IHudElementWithReplenishAnimation>().Reverse()];

    public bool IsVisible => _parentView?.State.CurrentValue == ViewState.Visible;

    public bool NeedShowAnyReplenishAnimation() => HudElementsWithReplenishAnimation.Any(element => element.NeedShowReplenishAnimation());

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _parentView = SceneObject.GetComponentInParents<IInitializableView>();
        _liveOpsActionsLauncher.OnActionFinished += RemoveIcon;
        _parentView?.State.Where(state => state == ViewState.Showing).Subscribe(_ => UpdateView()).AddTo(this);
    }

    protected override void OnDestroy()
    {
        if (Container is not null)
            _liveOpsActionsLauncher.OnActionFinished -= RemoveIcon;
    }

    private void UpdateView()
    {
        _activeViews.ForEach(view => view.SceneObject.Destroy());
        _activeViews.Clear();
        foreach (var action in _liveOpsActionsLauncher.GetSortedByHudPriorityActions().Reverse().Where(action => _actionHudLocations.Contains(action.HudLocation)))
            Guarded.Run(() => AddIcon(action));
    }

    private void AddIcon(BaseLiveOpsAction action)
    {
        action.OnBeforeShowHud();
        if (action.GetLevelStartDialogTemplate() is not { } reference || Assets.Load<SceneObject>(reference.AssetId) is not { } template)
            return;
        var view = _instantiator.Create(template, _container).RequireComponent<LiveOpsActionView>();
        view.Init(action);
        _activeViews.Add(view);
    }

    private void RemoveIcon(BaseLiveOpsAction action)
    {
        if (_activeViews.Find(view => view.Id == action.ActionId) is not { } icon)
            return;
        _activeViews.Remove(icon);
        icon.SceneObject.Destroy();
    }
}
