/*
 * Switches the parts of a tab's button between two authored looks: an image's sprite and material,
 * an object's visibility, a text's colour and style. Each class writes its whole look on each call
 * and remembers nothing, so calls may be repeated and the last one counts.
 */
using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

public sealed class TabsButtonsTransformImage : ITabsButtonsTransformView
{
    [Authored] private Image _image = null!;
    [Authored] private Sprite? _activeSprite = null;
    [Authored] private Material? _activeMaterial = null;
    [Authored] private Sprite? _deactivatedSprite = null;
    [Authored] private Material? _deactivatedMaterial = null;

    /// <summary>
    /// A sprite or material that was left empty is written as null too, and so takes away the one
    /// from the other state.
    /// </summary>
    public void Active() => (_image.Sprite, _image.Material) = (_activeSprite, _activeMaterial);

    public void Deactivated() => (_image.Sprite, _image.Material) = (_deactivatedSprite, _deactivatedMaterial);
}

/// <summary>An object that is seen only on active tabs, or only on the others.</summary>
public sealed class TabsButtonsTransformObject : ITabsButtonsTransformView
{
    [Authored] private SceneObject _object = null!;
    /// <summary>
    /// The two flags are independent: with both true the object is seen in both states, with both
    /// false in neither.
    /// </summary>
    [Authored] private bool _isActivateInActiveState = true;
    [Authored] private bool _isActivateInDeactivatedState = false;

    public void Active() => _object.SetActive(_isActivateInActiveState);

    public void Deactivated() => _object.SetActive(_isActivateInDeactivatedState);
}

/// <summary>Letters take their outline and shadow from their style.</summary>
public sealed class TabsButtonsTransformText : ITabsButtonsTransformView
{
    [Authored] private Text _text = null!;
    [Authored] private Color _activeColor = Color.White;
    [Authored] private TextStyle _activeMaterial = TextStyle.Plain;
    [Authored] private Color _deactivatedColor = Color.White;
    [Authored] private TextStyle _deactivatedMaterial = TextStyle.Plain;

    public void Active() => (_text.Color, _text.Style) = (_activeColor, _activeMaterial);

    public void Deactivated() => (_text.Color, _text.Style) = (_deactivatedColor, _deactivatedMaterial);
}
