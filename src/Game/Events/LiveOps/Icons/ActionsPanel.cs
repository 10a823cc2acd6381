using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>The icons of the actions that run, at one place of the HUD. They are made anew whenever that changes, and keep nothing.</summary>
public sealed class ActionsPanel : FrameworkBehaviour<LiveOpsActionsLauncher>, IHudElementsWithReplenishAnimationProvider
{
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;
    [Inject] private IInstantiator _instantiator = null!;

    /// <summary>Not the object that the HUD shows and hides: this one is away while there are no icons.</summary>
    [Authored] private SceneObject _container = null!;
    [Authored] private AbstractViewAsync _containerView = null!;
    [Authored] private int _maxVisibleActions = 3;
    [Authored] private ActionHudLocation _actionHudLocation = ActionHudLocation.MiddleLeft;

    private readonly List<LiveOpsActionView> _activeViews = [];

    public IReadOnlyList<IHudElementWithReplenishAnimation> HudElementsWithReplenishAnimation =>
        [.. _activeViews.OfType<IHudElementWithReplenishAnimation>()];

    public bool IsVisible => _containerView.State == ViewState.Visible;

    public bool NeedShowAnyReplenishAnimation() => HudElementsWithReplenishAnimation.Any(element => element.NeedShowReplenishAnimation());

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _liveOpsActionsLauncher.OnActionLaunched += OnActionLaunched;
        _liveOpsActionsLauncher.OnActionFinished += UpdateActionsPanel;
        _containerView.OnStateChanged += OnContainerViewStateChanged;
        UpdateActionsPanel();
    }

    protected override void OnDestroy()
    {
        if (Container is null)
            return;
        _liveOpsActionsLauncher.OnActionLaunched -= OnActionLaunched;
        _liveOpsActionsLauncher.OnActionFinished -= UpdateActionsPanel;
        _containerView.OnStateChanged -= OnContainerViewStateChanged;
    }

    private void OnContainerViewStateChanged(ViewState state) => _activeViews.ForEach(view => view.OnContainerViewStateChanged(state));

    private void OnActionLaunched(BaseLiveOpsAction action)
    {
        UpdateActionsPanel(action);
        if (action.HudLocation != _actionHudLocation || !IsVisible)
            return;
        // What is new is seen to come.
        _containerView.HideForce();
        _containerView.Show().Forget();
    }

    private void UpdateActionsPanel(BaseLiveOpsAction action)
    {
        if (action.HudLocation == _actionHudLocation)
            UpdateActionsPanel();
    }

    private void UpdateActionsPanel()
    {
        _activeViews.ForEach(view => view.SceneObject.Destroy());
        _activeViews.Clear();
        var actions = _liveOpsActionsLauncher.GetSortedByHudPriorityActions()
            .Where(action => action.HudLocation == _actionHudLocation)
            .Take(_maxVisibleActions)
            .Where(action => action.ShouldShowHudView)
            .ToList();
        _container.SetActive(actions.Count > 0);
        foreach (var action in actions)
            Guarded.Run(() => AddIcon(action));
    }

    private void AddIcon(BaseLiveOpsAction action)
    {
        action.OnBeforeShowHud();
        if (action.GetHudView() is not { } reference || Assets.Load<SceneObject>(reference.AssetId) is not { } template)
            throw new KeyNotFoundException($"#ActionsPanel# The action {action.ActionId} has no icon");
        var view = _instantiator.Create(template, _container).RequireComponent<LiveOpsActionView>();
        view.Init(action);
        if (action.NeedShowNewActionWindow)
            view.WaitForArrival();
        _activeViews.Add(view);
    }
}
