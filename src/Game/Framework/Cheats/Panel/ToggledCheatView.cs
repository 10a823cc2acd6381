/*
 * Shows an entry as a check box that follows IsOn in each update.
 */
using Engine.UI;

namespace Orvat.Framework.Cheats.Impl;

public sealed class ToggledCheatView : Component, ICheatsView
{
    [Authored] private Text _label = null!;

    private Toggle _toggle = null!;
    private Func<bool>? _isOn;

    public void Init(CheatItem item)
    {
        (_label.Value, _isOn, _toggle) = (item.Label, item.IsOn, SceneObject.RequireComponent<Toggle>());
        // Shows the state at once, before changes are listened to.
        OnUpdate();
        // The new value is ignored, because the action itself flips the state.
        _toggle.Changed += _ => ((Action)item.Action)();
    }

    /// <summary>What is true counts, whoever changed it.</summary>
    protected override void OnUpdate()
    {
        if (_isOn?.Invoke() is { } isOn && isOn != _toggle.IsOn)
            _toggle.SetWithoutNotice(isOn);
    }
}
