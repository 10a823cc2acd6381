using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>The icons of the actions that run, at one place of the HUD. When one comes or goes, the others glide to their new places.</summary>
public sealed class ActionsPanel : FrameworkBehaviour<LiveOpsActionsLauncher>, IHudElementsWithReplenishAnimationProvider
{
    [Inject] private LiveOpsActionsLauncher _liveOpsActionsLauncher = null!;
    [Inject] private ActionsPanels _actionsPanels = null!;
    [Inject] private IInstantiator _instantiator = null!;

    /// <summary>Not the object that the HUD shows and hides: this one is away while there are no icons.</summary>
    [Authored] private SceneObject _container = null!;
    [Authored] private AbstractViewAsync _containerView = null!;
    [Authored] private int _maxVisibleActions = 3;
    [Authored] private ActionHudLocation _actionHudLocation = ActionHudLocation.MiddleLeft;

    /// <summary>For an icon that comes to others. The first one comes with its place.</summary>
    [Authored] private ITweenSequenceData? _iconShowTween = null;

    private readonly List<LiveOpsActionView> _activeViews = [];

    public IReadOnlyList<IHudElementWithReplenishAnimation> HudElementsWithReplenishAnimation =>
        [.. _activeViews.OfType<IHudElementWithReplenishAnimation>()];

    public bool IsVisible => _containerView.State == ViewState.Visible;

    /// <summary>Of events that were not announced yet.</summary>
    public bool HasArrivals => _activeViews.Exists(view => view.IsAwaited);

    /// <summary>Icons are on their way to their places.</summary>
    public bool IsExpanding => _container.GetComponent<AnimatedLayoutGroup>() is { IsGliding: true };

    public bool NeedShowAnyReplenishAnimation() => HudElementsWithReplenishAnimation.Any(element => element.NeedShowReplenishAnimation());

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _actionsPanels.Register(this);
        _liveOpsActionsLauncher.OnActionLaunched += OnActionLaunched;
        _liveOpsActionsLauncher.OnActionFinished += UpdateActionsPanel;
        _containerView.OnStateChanged += OnContainerViewStateChanged;
        UpdateActionsPanel();
    }

    protected override void OnDestroy()
    {
        if (Container is null)
            return;
        _actionsPanels.Unregister(this);
        _liveOpsActionsLauncher.OnActionLaunched -= OnActionLaunched;
        _liveOpsActionsLauncher.OnActionFinished -= UpdateActionsPanel;
        _containerView.OnStateChanged -= OnContainerViewStateChanged;
    }

    private void OnContainerViewStateChanged(ViewState state) => _activeViews.ForEach(view => view.OnContainerViewStateChanged(state));

    private void OnActionLaunched(BaseLiveOpsAction action)
    {
        UpdateActionsPanel(action);
        if (!IsVisible || _activeViews.Find(view => view.Action == action) is not { } icon)
            return;
        // What is new is seen to come.
        if (_activeViews.Count > 1)
        {
            // It fades in as a whole.
            if (icon.GetComponent<CanvasGroup>() is null)
                icon.SceneObject.AddComponent<CanvasGroup>();
            _iconShowTween?.CreateTweenSequence(icon.Transform).Play(0);
            return;
        }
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
        var actions = _liveOpsActionsLauncher.GetSortedByHudPriorityActions()
            .Where(action => action.HudLocation == _actionHudLocation)
            .Take(_maxVisibleActions)
            .Where(action => action.ShouldShowHudView)
            .ToList();
        foreach (var gone in _activeViews.Where(view => !actions.Contains(view.Action)).ToList())
        {
            _activeViews.Remove(gone);
            gone.SceneObject.Destroy();
        }
        _container.SetActive(actions.Count > 0);
        foreach (var action in actions.Where(action => !_activeViews.Exists(view => view.Action == action)))
            Guarded.Run(() => AddIcon(action));
        _activeViews.Sort((one, other) => actions.IndexOf(one.Action).CompareTo(actions.IndexOf(other.Action)));
        for (var i = 0; i < _activeViews.Count; i++)
            _activeViews[i].SceneObject.SiblingIndex = i;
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
