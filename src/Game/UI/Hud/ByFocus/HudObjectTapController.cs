using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets a HUD object answer taps only where its screen allows them.</summary>
public sealed class HudObjectTapController : Component
{
    /// <summary>Seen only while the object can be tapped.</summary>
    [Authored] private SceneObject? _plus = null;

    private Button? _button;
    private NamedHudObject? _hudObject;

    public void SetTapState(bool isAvailable)
    {
        _plus?.SetActive(isAvailable);
        if (_button is not null)
            _button.Interactable = isAvailable;
    }

    protected override void OnStart()
    {
        _button = GetComponent<Button>();
        _hudObject = GetComponent<NamedHudObject>();
        if (_hudObject is not null)
            _hudObject.OnShowHudEvent += SetTapState;
    }

    protected override void OnDestroy()
    {
        if (_hudObject.Exists())
            _hudObject.OnShowHudEvent -= SetTapState;
    }
}
