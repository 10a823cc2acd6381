using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Gui;
using Orvat.Framework.Gui.Impl;
using R3;

namespace Orvat.HollinOfUsko.Gui;

/// <summary>Keeps the story's HUD from the start of the scene until the story gives it back to the windows.</summary>
public sealed class UpdateHUDVisibilityStoryPointEventExecutor : Component, IStoryPointEventExecutor
{
    [Inject] private UpdateHudStoryPointEventLocker _updateHudStoryPointEventLocker = null!;

    [Authored] private HudState _initialHudState = null!;
    [Authored] private HudController _hudController = null!;
    [Authored] private Hud _hud = null!;

    private bool _isVisible;

    public bool IsCompleted { get; private set; }

    public ReadOnlyReactiveProperty<bool>? IsCancelled => null;

    public void SetData(IDataProvider? dataProvider) => _isVisible = dataProvider?.GetData<bool>() == true;

    public void StartEvent()
    {
        if (!_updateHudStoryPointEventLocker.IsUpdateHudStoryPointEventLocked)
        {
            if (_isVisible)
                _hudController.DisableManualControl();
            else
                _hudController.SetupManualControlHudState(_initialHudState);
        }
        IsCompleted = true;
    }

    protected override void OnWake()
    {
        _hudController.Enabled = false;
        _hud.ApplyStateForce(_initialHudState);
    }
}
