using Engine.Reactive;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Shows and hides another object's view as the <see cref="HudManager"/> says.</summary>
public sealed class HudViewObjectController : FrameworkBehaviour<IGui>, IView, IViewStateHolder
{
    [Inject] private HudManager _hudManager = null!;

    [Authored] private bool _disableButtons = false;
    [Authored] private IInitializableView? _view = null;
    [Authored, HudElementId] private int _viewId = 0;

    private ChildButtons? _buttons;

    public ReadOnlyReactiveProperty<ViewState> State => _view!.State;

    public void Show()
    {
        ActivateButtons(true);
        if (State.CurrentValue is ViewState.Hiding or ViewState.Invisible)
            _view!.Show();
    }

    public void Hide()
    {
        ActivateButtons(false);
        _view!.Hide();
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        if (_view is null)
        {
            Log.Exception(new InvalidOperationException("_view is null setup it in editor"));
            return;
        }
        _view.Init(ViewState.Invisible);
        _hudManager.VisibleHudObjects.Subscribe(FollowList).AddTo(this);
    }

    private void FollowList(IReadOnlyCollection<HudVisibleViewData>? visibleObjects)
    {
        if (!SceneObject.IsActive)
            return;
        if (visibleObjects.StateOf(_viewId).Visible)
            Show();
        else
            Hide();
    }

    private void ActivateButtons(bool isActive)
    {
        if (_disableButtons)
            (_buttons ??= new ChildButtons(SceneObject)).SetEnabled(isActive);
    }
}
