namespace Orvat.Framework.Gui.Impl;

/// <summary>An object that is seen only on active tabs, or only on the others.</summary>
public sealed class TabsButtonsTransformObject : ITabsButtonsTransformView
{
    [Authored] private SceneObject _object = null!;
    [Authored] private bool _isActivateInActiveState = true;
    [Authored] private bool _isActivateInDeactivatedState = false;

    public void Active() => _object.SetActive(_isActivateInActiveState);

    public void Deactivated() => _object.SetActive(_isActivateInDeactivatedState);
}
