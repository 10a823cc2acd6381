using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Lets a button switch each of its objects on or off.</summary>
public sealed class ToggleObjects : Component
{
    [Authored] private List<SceneObject> _objectsToToggle = [];
    [Authored] private Button _button = null!;

    protected override void OnEnable() => _button.Clicked += Toggle;

    protected override void OnDisable() => _button.Clicked -= Toggle;

    private void Toggle()
    {
        if (_objectsToToggle.Count == 0)
            Log.Warning("Список объектов для переключения пуст!");
        foreach (var toggled in _objectsToToggle)
            toggled.SetActive(!toggled.IsActiveSelf);
    }
}
