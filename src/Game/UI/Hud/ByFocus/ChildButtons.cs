using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>All buttons in an object, switched off without a trace while it is hidden.</summary>
public sealed class ChildButtons(SceneObject root)
{
    private List<Button>? _buttons;

    public void SetEnabled(bool isEnabled)
    {
        foreach (var button in _buttons ??= root.GetComponentsInChildren<Button>(includeInactive: true))
            if (button.Exists())
                button.Enabled = isEnabled;
    }
}
