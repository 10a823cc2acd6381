using Engine.Reactive;
using Orvat.Framework.InputModule;
using R3;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Says which elements of the HUD its screen wants.</summary>
public interface IHudController
{
    void SetVisibleViews();

    void SetVisibleViews(List<HudVisibleViewData>? visibleViews);
}

/// <summary>Shows what its screen wants of the HUD whenever the screen has the focus, or nobody has. Switched off, it speaks only when asked to.</summary>
public class DefaultHudController : FrameworkBehaviour<IGui>, IHudController
{
    [Inject] private IInput _input = null!;
    [Inject] private HudManager _hudManager = null!;

    /// <summary>Objects whose focus counts as this screen's own.</summary>
    [Authored] private List<SceneObject> _ignoredFocusedObjects = [];

    [Authored]
    public virtual List<HudVisibleViewData> VisibleViews { get; set; } = [];

    protected IFocused? Focused => _input.Focused.CurrentValue;

    public void SetVisibleViews() => UpdateRegisteredMarkersList();

    public void SetVisibleViews(List<HudVisibleViewData>? visibleViews)
    {
        if (visibleViews is null)
        {
            Log.Warning("Visible views is null");
            return;
        }
        VisibleViews = visibleViews;
        UpdateRegisteredMarkersList(visibleViews);
    }

    public virtual void UpdateRegisteredMarkersList() => UpdateRegisteredMarkersList(VisibleViews);

    public virtual void UpdateRegisteredMarkersList(List<HudVisibleViewData> visibleViews) =>
        _hudManager.SetVisibleHudObjectsNextFrame(visibleViews, DestroyToken);

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is not null)
            _input.Focused.Subscribe(FollowFocus).AddTo(this);
    }

    protected void FollowFocus(IFocused? focused)
    {
        if (!Enabled)
            return;
        if (focused is null || focused.FocusObject == SceneObject || _ignoredFocusedObjects.Contains(focused.FocusObject))
            UpdateRegisteredMarkersList(VisibleViews);
    }
}
