using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

public sealed class TabsButtonsTransformImage : ITabsButtonsTransformView
{
    [Authored] private Image _image = null!;
    [Authored] private Sprite? _activeSprite = null;
    [Authored] private Material? _activeMaterial = null;
    [Authored] private Sprite? _deactivatedSprite = null;
    [Authored] private Material? _deactivatedMaterial = null;

    public void Active() => (_image.Sprite, _image.Material) = (_activeSprite, _activeMaterial);

    public void Deactivated() => (_image.Sprite, _image.Material) = (_deactivatedSprite, _deactivatedMaterial);
}
