using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Shows one of two objects, as the toggle beside it says.</summary>
public sealed class ToggleSwapObjects : Component
{
    [Authored] private SceneObject? _onObject = null;
    [Authored] private SceneObject? _offObject = null;

    /// <summary>The "off" object is seen while the toggle is on: it says what a tap will do.</summary>
    [Authored] private bool _isInverseOn = true;

    private Toggle Toggle => field ??= SceneObject.RequireComponent<Toggle>();

    public void UpdateView()
    {
        if (!_onObject.Exists() || !_offObject.Exists())
        {
            Log.Exception(new InvalidOperationException($"{this} can't update its view: one of its two objects is missing"));
            return;
        }
        _onObject.SetActive(_isInverseOn != Toggle.IsOn);
        _offObject.SetActive(_isInverseOn == Toggle.IsOn);
    }

    protected override void OnWake() => UpdateView();

    protected override void OnEnable() => Toggle.Changed += OnToggleChanged;

    protected override void OnDisable() => Toggle.Changed -= OnToggleChanged;

    private void OnToggleChanged(bool isOn) => UpdateView();
}
