using Engine.Reactive;
using Orvat.Framework.Gui;
using Orvat.Framework.OrvatTween;
using Orvat.HollinOfUsko.Gui;
using R3;

namespace Orvat.DeveVudodad.LiveOps.Impl;

/// <summary>The same icons beside the window from which levels start, where the last level's points arrive if the player went on at once.</summary>
public sealed class LevelStartIconsPanel : Component, IHudElementsWithReplenishAnimationProvider
{
    [Inject(Optional = true)] private LiveOpsActionsLauncher? _liveOpsActionsLauncher = null;
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _container = null!;
    [Authored] private List<ActionHudLocation> _actionHudLocations = [];
    [Authored] private ITweenSequenceData _showTween = null!;
    [Authored] private ITweenSequenceData _hideTween = null!;

    private readonly List<LiveOpsActionView> _activeViews = [];
    private IInitializableView? _window;

    public IReadOnlyList<IHudElementWithReplenishAnimation> HudElementsWithReplenishAnimation =>
        [.. _activeViews.OfType<IHudElementWithReplenishAnimation>()];

    public bool IsVisible => _window?.State.CurrentValue == ViewState.Visible;

    public bool NeedShowAnyReplenishAnimation() => HudElementsWithReplenishAnimation.Any(element => element.NeedShowReplenishAnimation());

    protected override void OnWake()
    {
        if (_liveOpsActionsLauncher is null)
            return;
        _liveOpsActionsLauncher.OnActionFinished += RemoveIcon;
        _window = SceneObject.GetComponentInParents<IInitializableView>()!;
        _window.State.Subscribe(OnViewStateChanged).AddTo(this);
    }

    protected override void OnDestroy() => _liveOpsActionsLauncher?.OnActionFinished -= RemoveIcon;

    private void OnViewStateChanged(ViewState state)
    {
        if (state == ViewState.Showing)
        {
            UpdateView();
            _showTween.CreateTweenSequence(_container.Transform).Play(0);
        }
        if (state == ViewState.Hiding)
            _hideTween.CreateTweenSequence(_container.Transform).Play(0);
        _activeViews.ForEach(view => view.OnContainerViewStateChanged(state));
    }

    private void UpdateView()
    {
        _activeViews.ForEach(view => view.SceneObject.Destroy());
        _activeViews.Clear();
        var actions = _liveOpsActionsLauncher!.GetSortedByHudPriorityActions().Reverse();
        foreach (var action in actions.Where(action => _actionHudLocations.Contains(action.HudLocation)))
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
