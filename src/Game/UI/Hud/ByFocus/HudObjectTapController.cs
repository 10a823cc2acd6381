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

    /// <summary>Before its first frame: what is hidden from the beginning is told before it is shown.</summary>
    protected override void OnWake()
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
