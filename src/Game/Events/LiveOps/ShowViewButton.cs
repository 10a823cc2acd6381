using Engine.UI;
using Orvat.DeveVudodad.LiveOps;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>Lets a button open a window, which may be that of a running event. It opens none while the last one is open.</summary>
public class ShowViewButton : Component
{
    [Inject] private IViewStack _viewStack = null!;

    [Authored] private Button? _button = null;
    [Authored] private SceneObject _window = null!;
    [Authored] private bool _isModalView = true;
    [Authored] private LayersId _layerId = LayersId.Main;

    /// <summary>The kind of event that the window is about, if any.</summary>
    [Authored] private string _actionType = "";

    /// <summary>Where the player comes from, for analytics.</summary>
    [Authored] private string _from = "";

    private bool _isViewOpend;

    [Inject]
    protected ILiveOpsActionLauncher LiveOpsActionLauncher { get; private set; } = null!;

    protected virtual void OnViewShow()
    {
    }

    protected virtual void OnViewClose()
    {
    }

    protected virtual bool IsClickEnabled() => true;

    /// <summary>What else the window needs to know.</summary>
    protected virtual object? GetWindowData() => null;

    protected virtual void OnClickShowView()
    {
        if (IsClickEnabled())
            ShowView().Forget();
    }

    protected override void OnEnable()
    {
        _button ??= SceneObject.RequireComponent<Button>();
        _button.Clicked += OnClickShowView;
    }

    protected override void OnDisable() => _button!.Clicked -= OnClickShowView;

    private async Task ShowView()
    {
        if (_isViewOpend)
            return;
        _isViewOpend = true;
        try
        {
            var action = _actionType.Length > 0 ? LiveOpsActionLauncher.GetLaunchedLiveOpsAction(_actionType) : null;
            var window = new ViewData(_window, _layerId, new DataProvider(action, new OfferWindowAnalyticsData(_from), GetWindowData()));
            OnViewShow();
            await (_isModalView ? _viewStack.ShowModalView(window) : _viewStack.ShowView(window));
            OnViewClose();
        }
        finally
        {
            // A window that failed to open must not lock the button.
            _isViewOpend = false;
        }
    }
}
