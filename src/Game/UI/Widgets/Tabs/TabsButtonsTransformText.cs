/*
 * Gives a tab's label one colour and style while the tab is active and another while it isn't.
 * Each call writes both values, so the look depends on the last call alone.
 */
using Engine.UI;

namespace Orvat.Framework.Gui.Impl;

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
