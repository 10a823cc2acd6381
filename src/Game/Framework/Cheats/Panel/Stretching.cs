/*
 * Sizes its object from its parent at the start and after each change of the screen's size.
 * CheatsPanel sets Type right after adding it.
 */
using Engine.UI;

namespace Orvat.Framework.Cheats.Impl;

/// <summary>Makes its object as large as the one above it, within the borders of the layout there.</summary>
public sealed class Stretching : Component
{
    public StretchingType Type { get; set; }

    protected override void OnStart()
    {
        Screen.Resized += Apply;
        Apply();
    }

    /// <summary>
    /// The static event would otherwise keep calling a destroyed component.
    /// </summary>
    protected override void OnDestroy() => Screen.Resized -= Apply;

    private void Apply()
    {
        if (Transform is not RectTransform rect || SceneObject.Parent?.Transform is not RectTransform parent)
            return;
        var padding = parent.SceneObject.GetComponent<LayoutGroup>()?.Padding ?? Vector4.Zero;
        // With a parent 300 wide and paddings of 10 and 20, the width becomes 270; a side not
        // stretched keeps its size.
        rect.SetSize(new Vector2(
            Type is StretchingType.Horizontal or StretchingType.HorizontalAndVertical ? parent.Size.X - padding.X - padding.Z : rect.Size.X,
            Type is StretchingType.Vertical or StretchingType.HorizontalAndVertical ? parent.Size.Y - padding.Y - padding.W : rect.Size.Y));
    }
}
