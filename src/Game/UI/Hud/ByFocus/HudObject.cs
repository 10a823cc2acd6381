using System.Runtime.CompilerServices;
using Engine.Reactive;
using Engine.UI;
using R3;

namespace Orvat.Framework.Gui.Impl;

public interface IHudObject
{
    SceneObject Instance { get; }
}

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
            // One that is just coming turns round: cut off in the middle it would never be seen whole again.
            if (View is IViewStateHolder { State.CurrentValue: not ViewState.Invisible })
            {
                View.Hide();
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
        var state = visibleObjects.StateOf(ViewId);
        if (!state.Visible)
        {
            HideView();
            return;
        }
        OnShowHudEvent?.Invoke(state.Interactable);
        ShowView();
    }
}

/// <summary>Is known by the id of a HUD element, and may not be there at all in a scene that begins too early for it.</summary>
public class NamedHudObject : HudObject
{
    [Authored, HudElementId] private int _viewId = 0;

    /// <summary>Keeps the object's room in a row while it is hidden.</summary>
    [Authored] private SceneObject? _place = null;

    public override int ViewId => _viewId;

    /// <summary>For as long as the scene lives.</summary>
    protected void StayAway() => (_place ?? SceneObject).SetActive(false);
}

/// <summary>All buttons in an object, switched off without a trace while it is hidden.</summary>
internal sealed class ChildButtons(SceneObject root)
{
    private List<Button>? _buttons;

    public void SetEnabled(bool isEnabled)
    {
        foreach (var button in _buttons ??= root.GetComponentsInChildren<Button>(includeInactive: true))
            if (button.Exists())
                button.Enabled = isEnabled;
    }
}
