using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Shows or hides a view of the city with the opening of an area.</summary>
public sealed class ShowHideByAreaState : FrameworkBehaviour<CityModule>
{
    [Inject] private CityModule _cityModule = null!;

    /// <summary>Without one it is the object's own.</summary>
    [Authored] private IInitializableView? _attachedView = null;

    [Authored] private AreaId _areaId = default;
    [Authored] private ViewState _stateIfLocked = ViewState.Invisible;
    [Authored] private ViewState _stateIfUnlocked = ViewState.Visible;

    private ViewState State => _cityModule.IsAreaWasShown((int)_areaId) ? _stateIfUnlocked : _stateIfLocked;

    protected override void OnWake()
    {
        base.OnWake();
        if (Container is null)
            return;
        _attachedView ??= GetComponent<IInitializableView>();
        _cityModule.OnAreaUnlocked += OnAreaUnlocked;
        // What is so from the start is not acted out.
        _attachedView?.Init(State switch
        {
            ViewState.Showing => ViewState.Visible,
            ViewState.Hiding => ViewState.Invisible,
            var lasting => lasting,
        });
    }

    protected override void OnDestroy()
    {
        if (_cityModule is not null)
            _cityModule.OnAreaUnlocked -= OnAreaUnlocked;
    }

    private void OnAreaUnlocked(int areaId)
    {
        if (areaId == (int)_areaId)
            _attachedView?.Init(State);
    }
}
