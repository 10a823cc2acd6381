using System.Runtime.CompilerServices;
using Engine.Reactive;
using Engine.UI;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Shows and hides itself as the <see cref="HudManager"/> says. While hidden it takes no room in the layout around it.</summary>
public class HudObject : FrameworkBehaviour<IGui>, IHudObject
{
    [Inject] private HudManager _hudManager = null!;

    [Authored] private bool _showHideOnChange = false;
    [Authored] private bool _disableButtonsOnHide = false;

    /// <summary>Comes and goes at once, without its view.</summary>
    [Authored] private bool _deactivate = false;
    [Authored] private bool _registerOnWake = false;

    private LayoutGroup? _parentLayoutGroup;
    private int _siblingIndex = -1;
    private bool _isRegistered;
    private ChildButtons? _buttons;

    /// <summary>Told whether the object may be tapped, before it is shown.</summary>
    public event Action<bool>? OnShowHudEvent;

    public virtual int ViewId => RuntimeHelpers.GetHashCode(this);

    public SceneObject Instance => SceneObject;

    public IView? View { get; private set; }

    public AnimatedLayoutElement? LayoutElement { get; private set; }

    public virtual void ShowView()
    {
        ActivateButtons(true);
        if (_parentLayoutGroup.Exists())
        {
            SceneObject.SetParent(_parentLayoutGroup.SceneObject);
            if (_siblingIndex >= 0)
                SceneObject.SiblingIndex = _siblingIndex;
            else
                Log.Error($"Incorrect transform {SceneObject.Name} sibling index {_siblingIndex}");
        }
        else
        {
            LayoutElement?.Show();
        }
        if (!_deactivate)
        {
            if (View is null && !_showHideOnChange)
                return;
            if (View is IViewStateHolder { State.CurrentValue: not ViewState.Visible })
            {
                View.Show();
                return;
            }
        }
        SceneObject.SetActive(true);
    }

    public void HideView()
    {
        ActivateButtons(false);
        if (_parentLayoutGroup.Exists())
            SceneObject.SetParent(_parentLayoutGroup.SceneObject.Parent);
        else
            LayoutElement?.Hide();
        if (!_deactivate)
        {
            if (!_showHideOnChange)
                return;
            switch ((View as IViewStateHolder)?.State.CurrentValue)
            {
                case ViewState.Hiding:
                    return;
                case ViewState.Visible:
                    View!.Hide();
                    return;
            }
        }
        SceneObject.SetActive(false);
    }

    public void ActivateButtons(bool isActive)
    {
        if (_disableButtonsOnHide)
            (_buttons ??= new ChildButtons(SceneObject)).SetEnabled(isActive);
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        if (_registerOnWake)
        {
            _hudManager.RegisterHudObject(ViewId, this);
            _isRegistered = true;
        }
        View = SceneObject.GetComponents<IView>().Find(view => view is IViewStateHolder);
        LayoutElement = GetComponent<AnimatedLayoutElement>();
        _parentLayoutGroup = SceneObject.Parent?.GetComponent<LayoutGroup>();
        if (_parentLayoutGroup is not null)
            _siblingIndex = SceneObject.SiblingIndex;
        _hudManager.VisibleHudObjects.Skip(1).Subscribe(FollowList).AddTo(this);
    }

    protected override void OnDestroy()
    {
        if (_isRegistered)
            _hudManager.UnregisterHudObject(ViewId);
        _isRegistered = false;
    }

    private void FollowList(IReadOnlyCollection<HudVisibleViewData>? visibleObjects)
    {
        var isTouchable = true;
        if (visibleObjects is not null)
        {
            if (!visibleObjects.TryFind(ViewId, out var own))
            {
                HideView();
                return;
            }
            isTouchable = !own.IsUntouchableElement;
        }
        OnShowHudEvent?.Invoke(isTouchable);
        ShowView();
    }
}

/// <summary>Is known by the id of a HUD element.</summary>
public class NamedHudObject : HudObject
{
    [Authored, HudElementId] private int _viewId = 0;

    public override int ViewId => _viewId;
}
