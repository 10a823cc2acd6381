namespace Orvat.Framework.Gui.Impl;

/// <summary>Shows what only an element that can be touched has, such as a plus.</summary>
public sealed class HudElementGraphicsActivator : Component
{
    [Authored] private List<SceneObject> _interactableElements = [];

    public void OnInteractableChangedHandler(bool interactable)
    {
        foreach (var element in _interactableElements)
            element.SetActive(interactable);
    }
}
