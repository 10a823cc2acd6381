namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>The dot that stands for a page.</summary>
public sealed class SwipeMenuPoint : Component
{
    [Authored] private SceneObject _activeLook = null!;
    [Authored] private SceneObject _inactiveLook = null!;

    public void SetActive(bool isActive)
    {
        _activeLook.SetActive(isActive);
        _inactiveLook.SetActive(!isActive);
    }
}
